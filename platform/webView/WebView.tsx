import {useEffect, useImperativeHandle, useLayoutEffect, useRef, useState} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {fill} from './fill';
import {canDownload, Frame, type Phase} from './frame';
import {register} from './registry';
import type {WebViewProps} from './types';

// Web pages must not replace the app's own page. A page that the app carries itself gets no origin, because it would be
// the app's.
const WEB_RIGHTS = `allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox ${
  canDownload ? 'allow-downloads' : ''
}`;
const OWN_PAGE_RIGHTS = 'allow-scripts';
/** What only trusted pages may use. It doesn't pass to the pages of other hosts to which they lead. */
const SERVICES = 'camera; microphone; geolocation; local-network-access; local-network';

const isOwnPage = ({source}: WebViewProps) => !!source && 'html' in source;
const isTrustedPage = ({source, isTrusted}: WebViewProps) =>
  !!source && 'uri' in source && !!isTrusted?.(source.uri);

/** A web page in a frame. Only web addresses are opened: others could run code in the app. */
export const WebView = (props: WebViewProps) => <FramedPage key={`${isOwnPage(props)}`} {...props} />;

function FramedPage(props: WebViewProps) {
  const {ref, source, style, containerStyle, testID, scrollEnabled, startInLoadingState} = props;
  const element = useRef<HTMLIFrameElement>(null);
  const [phase, setPhase] = useState<Phase>({name: startInLoadingState ? 'loading' : 'idle'});
  const [frame] = useState(() => new Frame(props, setPhase));
  const [name] = useState(() => frame.name);

  useLayoutEffect(() => {
    frame.update(props);
  });
  useLayoutEffect(() => {
    const forget = register(frame);
    const own = element.current as HTMLIFrameElement;
    const detach = frame.attach(own);
    return () => {
      // Where the app stands in a frame itself, the keys would be lost with the page that has them.
      if (document.activeElement === own) window.focus();
      forget();
      detach();
    };
  }, [frame]);
  // As a text, because callers make a new `source` at each drawing.
  const address = JSON.stringify(source ?? null);
  useEffect(() => void frame.open(JSON.parse(address)), [frame, address]);
  useImperativeHandle(ref, () => frame, [frame]);
  const isTrusted = isTrustedPage(props);

  return (
    <View style={fill(containerStyle)} testID={testID}>
      <View style={[styles.page, fill(style)]}>
        <iframe
          ref={element}
          title="网页"
          name={name}
          // Web pages have another origin than the app, so they may keep it.
          sandbox={isOwnPage(props) ? OWN_PAGE_RIGHTS : `${WEB_RIGHTS}${isTrusted ? ' allow-modals' : ''}`}
          allow={`fullscreen; autoplay; clipboard-write; ${isTrusted && !props.needsNoServices ? SERVICES : ''}`}
          scrolling={scrollEnabled === false ? 'no' : undefined}
          // Browsers would make a low frame 150 points high.
          style={{flex: 1, width: '100%', minHeight: 0, border: 0}}
        />
        {/*
         * The frame doesn't pass its touches on, so a swipe back begins on this strip. It has a click handler, because
         * browsers give touches on elements without one to larger ones beside them.
         */}
        {!isOwnPage(props) && <div style={edge} onClick={nothing} />}
      </View>
      {(phase.name === 'silent' || phase.name === 'insecure') && (
        <div className="not-in-pictures" style={outside}>
          {phase.name === 'insecure' && <Text style={styles.reason}>网页未加密，不能在应用内打开</Text>}
          <Pressable accessibilityRole="link" onPress={() => props.onOpenInBrowser?.(frame.url)}>
            <Text style={styles.link}>在浏览器打开</Text>
          </Pressable>
        </div>
      )}
      {phase.name === 'loading' && (
        <View style={styles.over}>
          {props.renderLoading?.() ?? <ActivityIndicator accessibilityLabel="加载中" style={styles.over} />}
        </View>
      )}
      {phase.name === 'error' && (
        <View style={styles.over}>
          {props.renderError?.(undefined, phase.code, phase.description) ?? (
            <LoadFailure onPress={() => frame.reload()} />
          )}
        </View>
      )}
    </View>
  );
}

/** Replaces the browser's own error page. */
const LoadFailure = ({onPress}: {onPress: () => void}) => (
  <Pressable accessibilityRole="button" style={styles.failure} onPress={onPress}>
    <Text>网页打不开, 点击重新加载</Text>
  </Pressable>
);

const nothing = () => {};
const edge = {position: 'absolute', top: 0, bottom: 0, left: 0, width: 10} as const;

/** Of a page that is higher than the screen, the end would be out of sight. */
const outside = {
  position: 'sticky',
  bottom: 0,
  borderTop: '1px solid #eee',
  textAlign: 'center',
  backgroundColor: '#fff',
} as const;

const styles = StyleSheet.create({
  page: {overflow: 'hidden', backgroundColor: '#fff'},
  over: {...StyleSheet.absoluteFillObject},
  reason: {paddingTop: 12},
  link: {padding: 12, color: '#4c2ffb', textAlign: 'center'},
  failure: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff'},
});
