import {WebView, type WebViewProps} from '@library/components/Webview';
import {useEffect, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';

export type LoadingWebViewProps = WebViewProps & {
  /** Covers the page until it has loaded for the first time. */
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Shorter ones would only flicker. */
const SHORTEST_COVER = 500;

/** A web page that can be covered while it loads. */
export function LoadingWebView({loading = false, containerStyle, ...page}: LoadingWebViewProps) {
  const [isCovered, setCovered] = useState(loading);
  const started = useRef(-Infinity);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (
    <View style={[styles.frame, containerStyle]}>
      <WebView
        javaScriptEnabled
        domStorageEnabled
        scrollEnabled={false}
        mixedContentMode="always"
        {...page}
        onLoadStart={event => {
          started.current = Date.now();
          page.onLoadStart?.(event);
        }}
        onLoadEnd={event => {
          page.onLoadEnd?.(event);
          const rest = Math.max(started.current + SHORTEST_COVER - Date.now(), 0);
          clearTimeout(timer.current);
          timer.current = setTimeout(() => setCovered(false), rest);
        }}
      />
      {isCovered && (
        <View style={styles.cover}>
          <Text>Loading...</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1},
  cover: {
    ...StyleSheet.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
