import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

type SectionProps = {
  title: string;
  /** Stands right beside the title. */
  mark?: ReactNode;
  /** Stands at the right end of the title's line. */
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
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingBottom: theme.padding_md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    name: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_md},
    title: {
      fontWeight: theme.font_weight_semibold,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
  });
