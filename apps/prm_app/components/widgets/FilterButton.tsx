import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme} from '@norrvik-tesk/vantel';

export type FilterButtonProps = {
  /** The chosen value. */
  text: string | undefined;
  /** The filter's name for screen readers, if the text doesn't tell it. */
  name?: string;
  /** Has no background of its own. */
  isPlain?: boolean;
  iconColor?: string;
  onPress: () => void;
};

/** Shows the chosen value; a press opens the choice. */
export function FilterButton({text, name, isPlain = false, iconColor, onPress}: FilterButtonProps) {
  const looks = useTheme(buttonLooks);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name && `${name}：${text}`}
      hitSlop={8}
      style={[looks.button, !isPlain && looks.pill]}
      onPress={onPress}
    >
      <Text style={looks.text}>{text}</Text>
      <Icon name="down-filled" size={14} color={iconColor ?? looks.sign.color} />
    </Pressable>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 3},
    pill: {paddingHorizontal: 10, borderRadius: 12, backgroundColor: theme.grey_4},
    text: {...fonts.h7, fontWeight: theme.font_weight_medium, color: theme.color_brand_primary},
    sign: {color: theme.grey_11},
  });
