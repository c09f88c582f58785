// What `import … from 'react-native'` gives when the app runs: the browser's drawing of React Native, with
// what that leaves out or empty. The host is the Android app.
import type * as ReactNative from 'react-native';
import {StyleSheet as WebStyleSheet} from 'react-native-web';

export * from 'react-native-web';
export {Alert} from './alert';
export {BackHandler} from './backKey';
export {Clipboard} from './clipboard';
export {Linking} from './links';
export {StatusBar} from './statusBar';
export {ToastAndroid} from './toast';

export const Platform = {
  OS: 'android',
  Version: 33,
  isTesting: false,
  select: (choices: Record<string, unknown>) => choices['android'] ?? choices['native'] ?? choices['default'],
} as unknown as typeof ReactNative.Platform;

export const StyleSheet = Object.assign(WebStyleSheet, {
  absoluteFillObject: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
}) as unknown as typeof ReactNative.StyleSheet;
