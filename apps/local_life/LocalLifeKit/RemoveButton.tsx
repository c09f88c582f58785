import {Pressable, StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';

/** A red disc with a white bar. */
export function RemoveButton({label, onPress}: {label: string; onPress: () => void}) {
  const looks = useTheme(removeLooks);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={12}
      style={looks.disc}
      onPress={onPress}
    >
      <View style={looks.bar} />
    </Pressable>
  );
}

const removeLooks = (theme: Theme) =>
  StyleSheet.create({
    disc: {
      width: 18,
      height: 18,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 9,
      backgroundColor: theme.color_brand_danger,
    },
    bar: {width: 8, height: 2, backgroundColor: theme.color_bg_white},
  });
