import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Dialog, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type HelpMarkProps = {message?: string; title?: string; size?: number};

/** Explains a figure; without a message there is no mark. */
export function HelpMark({message, title, size = 13}: HelpMarkProps) {
  if (!message) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="说明"
      hitSlop={8}
      onPress={() => Dialog.alert({title: title || '温馨提示', content: message})}
    >
      <Icon name="question-outline" size={size} color={colors.grey_9} />
    </Pressable>
  );
}

export type ContentCardFrameProps = {
  title: string;
  help?: HelpMarkProps;
  /** The text of the link in the header; without it there is no link. */
  moreText?: string;
  onMore: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card whose title and content come from its settings. */
export function ContentCardFrame({title, help, moreText, onMore, style, children}: ContentCardFrameProps) {
  const looks = useTheme(frameLooks);
  return (
    <View testID={title} style={[looks.card, style]}>
      <View style={looks.head}>
        <View style={looks.titleLine}>
          <Text accessibilityRole="header" numberOfLines={1} style={looks.title}>
            {title}
          </Text>
          <HelpMark {...help} size={16} />
        </View>
        {moreText && (
          <Pressable accessibilityRole="button" hitSlop={8} style={looks.more} onPress={onMore}>
            <Text style={looks.moreText}>{moreText}</Text>
            <Icon name="right" size={12} color={colors.grey_9} />
          </Pressable>
        )}
      </View>
      {children}
    </View>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {gap: 10, padding: 12, borderRadius: theme.border_radius_md, backgroundColor: theme.white},
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10},
    titleLine: {flexShrink: 1, maxWidth: '90%', flexDirection: 'row', alignItems: 'center', gap: 6},
    title: {
      flexShrink: 1,
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    more: {flexShrink: 0, flexDirection: 'row', alignItems: 'center', gap: 2},
    moreText: {...fonts.h7, color: theme.color_text_placeholder},
  });
