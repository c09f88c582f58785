import {Children, Fragment, type ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';

/** A white block of rows with lines between them. */
export function MenuRows({children}: {children: ReactNode}) {
  const looks = useTheme(rowLooks);
  return (
    <View style={looks.rows}>
      {Children.toArray(children).map((row, at) => (
        <Fragment key={at}>
          {at > 0 && <View style={looks.line} />}
          {row}
        </Fragment>
      ))}
    </View>
  );
}

export type MenuRowProps = {
  name: string;
  icon?: ReactNode;
  /** Stands before the arrow. */
  detail?: ReactNode;
  hasArrow?: boolean;
  /** Without it the row isn't a button. */
  onPress?: () => void;
};

export function MenuRow({name, icon, detail, hasArrow = true, onPress}: MenuRowProps) {
  const looks = useTheme(rowLooks);
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      style={looks.row}
      onPress={onPress}
    >
      {icon}
      <Text style={looks.name}>{name}</Text>
      {detail}
      {hasArrow && <Icon name="right" size="sm" color={colors.grey_9} />}
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    rows: {
      marginHorizontal: theme.margin_xs,
      marginTop: theme.margin_xs,
      paddingHorizontal: theme.padding_lg,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    line: {height: StyleSheet.hairlineWidth, backgroundColor: theme.color_divider_line},
    row: {height: 52, flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    name: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
