import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

export type NoteSectionProps = {title: string; extra?: ReactNode; right?: ReactNode; children: ReactNode};

/** A section with the entries of one kind. */
export function NoteSection({title, extra, right, children}: NoteSectionProps) {
  const looks = useTheme(sectionLooks);
  return (
    <View style={looks.section}>
      <View style={looks.head}>
        <Text style={looks.title}>{title}</Text>
        {extra}
        <View style={looks.right}>{right}</View>
      </View>
      {children}
    </View>
  );
}

/** A text that opens a page. */
export function NoteLink({text, onPress}: {text: string; onPress: () => void}) {
  const looks = useTheme(sectionLooks);
  return (
    <Pressable accessibilityRole="button" hitSlop={10} style={looks.link} onPress={onPress}>
      <Text style={looks.linkText}>{text}</Text>
      <Icon name="right" size={12} color={looks.linkText.color} />
    </Pressable>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {paddingHorizontal: 12, paddingVertical: 8, borderRadius: 8, backgroundColor: theme.grey_1},
    head: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 28},
    title: {fontSize: 14, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
    right: {marginLeft: 'auto'},
    link: {flexDirection: 'row', alignItems: 'center', gap: 2},
    linkText: {fontSize: 12, lineHeight: 20, color: theme.color_text_content},
  });
