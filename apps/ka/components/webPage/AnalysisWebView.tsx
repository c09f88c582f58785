import {
  BridgeWebView,
  type BridgeWebViewProps,
  WebView,
  type WebViewEvent,
  type WebViewHandle,
} from '@library/components/Webview';
import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {Platform, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {colors} from 'vantel';
import {useWebViewProgressBar} from './WebViewProgressBar';
import {isOldBridge, WebViewWrapper} from './WebViewWrapper';

export type AnalysisWebViewHandle = {
  /** Covers the page, or shows it again. */
  updateLoading(state: {loading?: boolean}): void;
};

export type AnalysisWebViewProps = Omit<BridgeWebViewProps, 'ref'> & {
  ref?: Ref<AnalysisWebViewHandle>;
  /** The web view itself. */
  eleRef?: Ref<WebViewHandle>;
  /** Gives the web page the app's bridge. */
  useBridgeWebView?: boolean;
  showProgressBar?: boolean;
  /** Whether the page is covered at first. */
  loading?: boolean;
};

/** In milliseconds: a cover that goes sooner would flash. */
const SHORTEST_COVER = 500;

/** A web view as the analysis pages have it, with what covers it and how far it has loaded. */
export function AnalysisWebView({
  ref,
  eleRef,
  useBridgeWebView = false,
  containerStyle,
  style,
  keyboardBehavior = 'height',
  showProgressBar = false,
  loading = false,
  onLoadStart,
  onLoadEnd,
  onLoadProgress,
  ...props
}: AnalysisWebViewProps) {
  const {handleOnLoadProgress, renderProgressBar} = useWebViewProgressBar();
  const [isCovered, setCovered] = useState(loading);
  const startedAt = useRef<number>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function updateLoading({loading: isLoading = false}: {loading?: boolean}) {
    clearTimeout(timer.current);
    setCovered(isLoading);
  }
  useImperativeHandle(ref, () => ({updateLoading}), []);

  const web = {
    javaScriptEnabled: true,
    scrollEnabled: false,
    scalesPageToFit: Platform.OS === 'android',
    bounces: false,
    mixedContentMode: 'always',
    allowUniversalAccessFromFileURLs: true,
    renderError: () => null,
    ...props,
    ref: eleRef,
    style: [styles.ground, style] as StyleProp<ViewStyle>,
    textZoom: 100,
    onLoadStart(event: WebViewEvent) {
      startedAt.current = performance.now();
      onLoadStart?.(event);
    },
    onLoadEnd(event: WebViewEvent) {
      const taken = startedAt.current === undefined ? SHORTEST_COVER : performance.now() - startedAt.current;
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setCovered(false), Math.max(SHORTEST_COVER - taken, 0));
      // After a failed load, too, the progress bar fills and goes.
      handleOnLoadProgress({nativeEvent: {...event.nativeEvent, progress: 1}});
      onLoadEnd?.(event);
    },
    onLoadProgress(event: WebViewEvent<{progress: number}>) {
      handleOnLoadProgress(event);
      onLoadProgress?.(event);
    },
  } satisfies BridgeWebViewProps;

  const Bridge = isOldBridge() ? WebViewWrapper : BridgeWebView;
  return (
    <View style={[styles.fill, styles.ground, containerStyle]}>
      {showProgressBar && renderProgressBar()}
      {useBridgeWebView ? (
        <Bridge useNorrvikBridge={false} {...web} keyboardBehavior={keyboardBehavior} />
      ) : (
        <WebView {...web} />
      )}
      {isCovered && <View style={styles.cover} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  ground: {backgroundColor: '#141320'},
  cover: {...StyleSheet.absoluteFillObject, backgroundColor: colors.white},
});
