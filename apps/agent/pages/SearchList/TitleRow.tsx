import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';

export type TitleRowProps = {
  title: string;
  /** Stands at the right. */
  children?: ReactNode;
};

export function TitleRow({title, children}: TitleRowProps) {
  const looks = useTheme(rowLooks);
  return (
    <View style={looks.row}>
      <Text style={looks.title}>{title}</Text>
      {children}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 44,
      backgroundColor: theme.color_bg_white,
    },
    title: {fontSize: 14, ...FontWeightConfig.fontWeightbold, color: theme.color_text_title},
  });
