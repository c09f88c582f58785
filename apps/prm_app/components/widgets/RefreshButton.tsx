/*
 * Draws a small icon and a text of one line that together call `onPress`; loading is left to the
 * caller.
 */
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme} from '@norrvik-tesk/vantel';

export type RefreshButtonProps = {text?: string; style?: StyleProp<ViewStyle>; onPress: () => void};

/** Loads figures again that change all the time. */
export function RefreshButton({text = '刷新', style, onPress}: RefreshButtonProps) {
  const looks = useTheme(buttonLooks);
  // The caller's `style` comes last, so it overrides the button's own layout where both set the
  // same property.
  return (
    <Pressable accessibilityRole="button" hitSlop={8} style={[looks.button, style]} onPress={onPress}>
      <Icon name="refresh" size={12} color={looks.text.color} />
      <Text style={looks.text} numberOfLines={1}>
        {text}
      </Text>
    </Pressable>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {flexDirection: 'row', alignItems: 'center', gap: 2},
    text: {...fonts.h7, color: theme.color_text_placeholder},
  });
