import {safeBottom} from '@library/common/platformUtils';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';

export type FooterProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** The bar at the bottom of a page, above the phone's safe area. */
export function Footer({children, style, contentStyle}: FooterProps) {
  const looks = useTheme(footerLooks);
  return (
    <View style={[looks.bar, style]}>
      <View style={[looks.content, contentStyle]}>{children}</View>
      <View style={{height: safeBottom()}} />
    </View>
  );
}

const footerLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    content: {width: '100%', backgroundColor: theme.color_bg_white},
  });
