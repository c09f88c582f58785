import {BridgeWebView, type BridgeWebViewProps} from '@library/components/Webview';
import {compareAppVersionWithRuleString} from '@library/common/platformUtils';
import {Platform, StyleSheet, View} from 'react-native';
import {colors} from 'vantel';

/** The web view of version 2.34.0 fails on Android. */
export const isOldBridge = () => Platform.OS === 'android' && compareAppVersionWithRuleString('=2.34.0');

const reported = {position: 'Ostrel_BridgeWebView'};

/** The app's bridge on white ground, with failures reported under a name of its own. */
export const WebViewWrapper = (props: BridgeWebViewProps) => (
  <View style={styles.ground}>
    <BridgeWebView
      errorReportOptions={reported}
      bounces={false}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      {...props}
    />
  </View>
);

const styles = StyleSheet.create({ground: {flex: 1, backgroundColor: colors.white}});
