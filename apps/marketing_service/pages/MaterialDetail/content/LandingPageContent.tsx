import {WebView} from '@library/components/Webview';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';

/** Links to the phone or to other apps don't open in this view. */
const isWebPage = (url: string) => /^(?:https?:)?\/\//.test(url) || url === 'about:blank';

/** The content of a material that is a web page. Without an address it stays blank. */
export const LandingPageContent = ({source}: {source: string}) => (
  <View style={styles.content}>
    {source !== '' && (
      <WebView
        source={{uri: source}}
        javaScriptEnabled
        domStorageEnabled
        startInLoadingState
        scalesPageToFit={false}
        mixedContentMode="always"
        allowsInlineMediaPlayback
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({url}) => isWebPage(url)}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  // Leaves room for the page's buttons.
  content: {flex: 1, paddingBottom: 60},
});
