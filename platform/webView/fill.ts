import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

/** Fills the place of the web view, unless the style has a height. */
export function fill(style: StyleProp<ViewStyle>): ViewStyle {
  const {flex, ...own} = StyleSheet.flatten(style) ?? {};
  return own.height === undefined || flex ? {flex: flex ?? 1, ...own} : own;
}
