import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type CardFrameProps = {
  title: string;
  /** Stands before the title. */
  icon?: ReactNode;
  /** Stands right after the title. */
  extra?: ReactNode;
  /** Stands at the right end. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The frame of a card whose figures are available only within the company's network. */
export function CardFrame({title, icon, extra, right, style, children}: CardFrameProps) {
  const looks = useTheme(frameLooks);
  return (
    <View testID={title} style={[looks.card, style]}>
      <View style={looks.head}>
        {icon}
        <Text accessibilityRole="header" style={looks.title}>
          {title}
        </Text>
        {extra}
        <View style={looks.right}>{right}</View>
      </View>
      <InnerNetWrapper type="card" vpnNode="cn">
        {children}
      </InnerNetWrapper>
    </View>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {padding: 12, borderRadius: theme.border_radius_md, backgroundColor: theme.white},
    head: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24, marginBottom: 12},
    title: {
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    right: {flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 'auto'},
  });
