import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** A group of a form's fields on a white panel. */
export function FormSection({title, children}: {title?: string; children: ReactNode}) {
  const looks = useTheme(sectionLooks);
  return (
    <View style={looks.section}>
      {title !== undefined && <Text style={looks.title}>{title}</Text>}
      <View style={looks.panel}>{children}</View>
    </View>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {marginTop: theme.padding_md},
    title: {
      paddingHorizontal: theme.padding_lg,
      paddingBottom: theme.padding_sm,
      fontWeight: '500',
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_placeholder,
    },
    panel: {paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
  });
