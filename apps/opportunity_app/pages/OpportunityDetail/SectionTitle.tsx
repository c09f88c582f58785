import {Pressable, StyleSheet} from 'react-native';
import {FontWeightConfig, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type SectionTitleProps = {title: string; action: string; onPress: () => void};

/** The title of a section, with a button that adds something to it. */
export function SectionTitle({title, action, onPress}: SectionTitleProps) {
  const looks = useTheme(titleLooks);
  return (
    <View style={looks.line}>
      <Text style={looks.title}>{title}</Text>
      <Pressable accessibilityRole="button" hitSlop={8} style={looks.button} onPress={onPress}>
        <Icon name="plus" size={12} color={looks.action.color} />
        <Text style={looks.action}>{action}</Text>
      </Pressable>
    </View>
  );
}

const titleLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: theme.padding_md,
    },
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h3,
      ...FontWeightConfig.fontWeightbold,
    },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      paddingHorizontal: theme.padding_sm,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: theme.color_brand_primary,
    },
    action: {
      color: theme.color_brand_primary,
      fontSize: theme.font_size_tag,
      lineHeight: theme.line_height_h5,
    },
  });
