import {WebView, type WebViewHandle, type WebViewProps} from '@library/components/Webview';
import {Loading, LoadState} from '@library/shared/ui';
import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** The landing page doesn't scroll itself: it scrolls with the page around it. */
const HEIGHT = 1300;

/** An ad can't open addresses of other apps. */
const isWebPage = (url: string) => /^(https?:)?\/\//i.test(url) || url === 'about:blank';

export type LandingPageProps = {url: string | undefined} & Pick<
  WebViewProps,
  'onLoad' | 'onError' | 'renderError'
>;

/** The landing page of an ad. */
export function LandingPage({url, ...page}: LandingPageProps) {
  const looks = useTheme(pageLooks);
  const webView = useRef<WebViewHandle>(null);
  if (!url) return <Text style={looks.none}>该案例暂无落地页</Text>;
  return (
    <WebView
      ref={webView}
      // Aligned to the top, as the middle of this height is out of sight.
      renderLoading={() => <Loading style={looks.state} />}
      renderError={() => (
        <View style={looks.failed}>
          <LoadState
            isSmall
            hasFailed
            failedText="网页打不开,"
            retryText="点击重新加载"
            onRetry={() => webView.current?.reload()}
          />
        </View>
      )}
      {...page}
      source={{uri: url}}
      containerStyle={looks.page}
      javaScriptEnabled
      domStorageEnabled
      startInLoadingState
      scrollEnabled={false}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={request => isWebPage(request.url)}
    />
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {height: HEIGHT},
    state: {marginTop: 40},
    failed: {flex: 1, backgroundColor: theme.color_bg_white},
    none: {marginTop: 40, textAlign: 'center', color: theme.color_text_placeholder},
  });
