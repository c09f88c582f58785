import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme} from 'vantel';

export type PillButtonProps = {
  text: string;
  /** "right" leads to another page, "down" opens a choice. */
  icon: 'right' | 'down';
  onPress: () => void;
};

/** A small round button for the head of a card. */
export function PillButton({text, icon, onPress}: PillButtonProps) {
  const looks = useTheme(buttonLooks);
  return (
    <Pressable accessibilityRole="button" hitSlop={8} style={looks.button} onPress={onPress}>
      <Text style={looks.text}>{text}</Text>
      <Icon name={icon} size={12} color={colors.grey_10} />
    </Pressable>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      paddingLeft: 10,
      paddingRight: 6,
      paddingVertical: 3,
      borderRadius: 12,
      backgroundColor: theme.color_ground,
    },
    text: {...fonts.h7, color: theme.grey_10},
  });
