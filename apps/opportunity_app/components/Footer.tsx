import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';

export type FooterProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** The page above is dimmed by a mask of its own: so is the bar. */
  showModal?: boolean;
};

/** The bar at the bottom of a page, above what the phone keeps for itself. */
export function Footer({children, style, contentStyle, showModal = false}: FooterProps) {
  const looks = useTheme(footerLooks);
  return (
    <View style={[looks.bar, showModal && looks.plain, style]}>
      <View style={[looks.content, contentStyle]}>{children}</View>
      <View style={{height: SAFE_AREA_CONSTANTS.bottom_height}} />
      {showModal && <View style={looks.mask} />}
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
    plain: {borderTopWidth: 0},
    content: {width: '100%', backgroundColor: theme.color_bg_white},
    mask: {...StyleSheet.absoluteFillObject, backgroundColor: 'rgba(0, 0, 0, 0.4)'},
  });
