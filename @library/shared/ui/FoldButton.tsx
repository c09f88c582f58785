/*
 * Draws a text and an arrow in one colour and reports presses. It holds no state: the parent must
 * change `isOpen` in `onPress`, or the arrow and `aria-expanded` stay as they are.
 */
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Icon, Text, useTheme} from 'vantel';

export type FoldButtonProps = {
  isOpen: boolean;
  text: string;
  /** By default the brand's colour. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** A button with an arrow that unfolds content and folds it again. */
export function FoldButton({isOpen, text, color, style, onPress}: FoldButtonProps) {
  // Read even when `color` is given, because a hook must run at every render. Only a missing
  // `color` falls back to it.
  const brand = useTheme(theme => theme.color_brand_primary);
  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={isOpen}
      hitSlop={8}
      style={[styles.button, style]}
      onPress={onPress}
    >
      <Text style={[styles.text, {color: color ?? brand}]}>{text}</Text>
      <Icon name={isOpen ? 'up' : 'down'} size={12} color={color ?? brand} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4},
  text: fonts.h7,
});
