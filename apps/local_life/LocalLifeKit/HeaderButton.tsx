import {Pressable} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

/** The button that finishes a page, at the right end of its header. */
export function HeaderButton({text, onPress}: {text: string; onPress: () => void}) {
  const looks = useTheme(buttonLooks);
  return (
    <Pressable accessibilityRole="button" hitSlop={10} onPress={onPress}>
      <Text style={looks.text}>{text}</Text>
    </Pressable>
  );
}

const buttonLooks = (theme: Theme) => ({
  text: {color: theme.color_brand_primary, fontSize: theme.font_size_subTitle},
});
