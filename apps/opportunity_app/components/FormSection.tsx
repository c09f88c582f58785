import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';

/** Rows of a form below their heading. */
export function FormSection({title, children}: {title?: string; children: ReactNode}) {
  const looks = useTheme(sectionLooks);
  return (
    <View>
      {title !== undefined && <Text style={looks.title}>{title}</Text>}
      <View style={looks.rows}>{children}</View>
    </View>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {
      paddingHorizontal: theme.padding_lg,
      paddingTop: theme.padding_lg,
      paddingBottom: theme.padding_sm,
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      ...FontWeightConfig.fontWeightbold,
    },
    rows: {paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
  });
