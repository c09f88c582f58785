import {WebView, type WebViewProps} from '@library/components/Webview';
import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';

export type LoadingWebViewHandle = {
  /** Shows the cover again, or takes it away. */
  updateLoading(change: {loading?: boolean}): void;
};

export type LoadingWebViewProps = Omit<WebViewProps, 'ref'> & {
  ref?: Ref<LoadingWebViewHandle>;
  /** The web view itself. */
  eleRef?: WebViewProps['ref'];
  /** Covers the page until it has loaded for the first time. */
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  loadingWrapStyle?: StyleProp<ViewStyle>;
};

/** In milliseconds: a shorter cover would flicker. */
const SHORTEST_COVER = 500;

/** A web page that can be covered while it loads. */
export function LoadingWebView({
  ref,
  eleRef,
  loading = false,
  containerStyle,
  loadingWrapStyle,
  ...page
}: LoadingWebViewProps) {
  const [isCovered, setCovered] = useState(loading);
  const started = useRef(-Infinity);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useImperativeHandle(ref, () => ({
    updateLoading({loading: isLoading = false}) {
      clearTimeout(timer.current);
      setCovered(isLoading);
    },
  }));

  return (
    <View style={[styles.frame, containerStyle]}>
      <WebView
        ref={eleRef}
        javaScriptEnabled
        domStorageEnabled
        scrollEnabled={false}
        scalesPageToFit
        bounces={false}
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
        <View style={[styles.cover, loadingWrapStyle]}>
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
