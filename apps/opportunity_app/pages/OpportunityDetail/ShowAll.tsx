import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';

/** A line below the first rows of a section, which opens all of them. */
export function ShowAll({text, onPress}: {text: string; onPress: () => void}) {
  const looks = useTheme(lineLooks);
  return (
    <Pressable accessibilityRole="button" style={looks.line} onPress={onPress}>
      <Text style={looks.text}>{text}</Text>
      <Icon name="right" size={12} color={looks.text.color} />
    </Pressable>
  );
}

const lineLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 2,
      paddingTop: theme.padding_md,
    },
    text: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
  });
