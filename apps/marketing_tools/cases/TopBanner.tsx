import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

/** A link above a list. */
export function TopBanner({text, onPress}: {text: string; onPress: () => void}) {
  const looks = useTheme(bannerLooks);
  return (
    <Pressable accessibilityRole="link" style={looks.banner} onPress={onPress}>
      <Text style={looks.text}>{text}</Text>
    </Pressable>
  );
}

const bannerLooks = (theme: Theme) =>
  StyleSheet.create({
    banner: {alignItems: 'center', padding: 12, backgroundColor: theme.primary_1},
    text: {fontSize: 14, color: theme.color_brand_primary},
  });
