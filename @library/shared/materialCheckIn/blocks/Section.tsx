import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

type SectionProps = {
  title: string;
  /** Right beside the title. */
  mark?: ReactNode;
  /** At the other end of its line. */
  extra?: ReactNode;
  children: ReactNode;
};

/** A part of a page. */
export function Section({title, mark, extra, children}: SectionProps) {
  const looks = useTheme(sectionLooks);
  return (
    <View style={looks.section}>
      <View style={looks.head}>
        <View style={looks.name}>
          <Text style={looks.title}>{title}</Text>
          {mark}
        </View>
        {extra}
      </View>
      {children}
    </View>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {
      marginTop: theme.padding_md,
      padding: theme.padding_lg,
      gap: theme.padding_sm,
      backgroundColor: theme.color_bg_white,
    },
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    name: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_md},
    title: {
      fontWeight: '500',
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      color: theme.color_text_title,
    },
  });
