import type * as ReactNative from 'react-native';
import {StyleSheet as WebStyleSheet} from 'react-native-web';

export const StyleSheet = Object.assign(WebStyleSheet, {
  absoluteFillObject: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
}) as unknown as typeof ReactNative.StyleSheet;
