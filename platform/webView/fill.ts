import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

/** Fills its place, unless the caller gives it a height of its own. */
export function fill(style: StyleProp<ViewStyle>): ViewStyle {
  const {flex, ...own} = StyleSheet.flatten(style) ?? {};
  return own.height === undefined || flex ? {flex: flex ?? 1, ...own} : own;
}
