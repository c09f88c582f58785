import {WebView, type WebViewHandle, type WebViewProps} from '@library/components/Webview';
import {Loading, LoadState} from '@library/shared/ui';
import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** The page scrolls it: it has no scrolling of its own. */
const HEIGHT = 1300;

/** Other apps' addresses are not for an ad to open. */
const isWebPage = (url: string) => /^(https?:)?\/\//i.test(url) || url === 'about:blank';

export type LandingPageProps = {url: string | undefined} & Pick<
  WebViewProps,
  'onLoad' | 'onError' | 'renderError'
>;

/** Where the ad leads to. */
export function LandingPage({url, ...page}: LandingPageProps) {
  const looks = useTheme(pageLooks);
  const webView = useRef<WebViewHandle>(null);
  if (!url) return <Text style={looks.none}>该案例暂无落地页</Text>;
  return (
    <WebView
      ref={webView}
      // In the middle of its height the user would look for them in vain.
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
