import {BridgeWebView, type BridgeWebViewProps} from '@library/components/Webview';
import {compareAppVersionWithRuleString} from '@library/common/platformUtils';
import {Platform, StyleSheet, View} from 'react-native';
import {colors} from 'vantel';

/** That version's own web view fails on phones with Android. */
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
