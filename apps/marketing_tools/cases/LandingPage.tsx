import {WebView, type WebViewProps} from '@library/components/Webview';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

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
  if (!url) return <Text style={looks.none}>该案例暂无落地页</Text>;
  return (
    <WebView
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
    none: {marginTop: 40, textAlign: 'center', color: theme.color_text_placeholder},
  });
