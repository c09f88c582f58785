import {useEffect, useState} from 'react';
import {Animated, Easing, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {moveTo} from 'vantel/inner';

/** A title that rises into a page's header when the user scrolls. */
export function RisingTitle({text}: {text: string}) {
  const looks = useTheme(titleLooks);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => void moveTo(opacity, 1, {duration: 500, easing: Easing.out(Easing.ease)}), [opacity]);
  return (
    <Animated.View style={[looks.place, {opacity}]}>
      <Text accessibilityRole="header" numberOfLines={1} style={looks.title}>
        {text}
      </Text>
    </Animated.View>
  );
}

const titleLooks = (theme: Theme) =>
  StyleSheet.create({
    place: {flexShrink: 1, maxWidth: '70%'},
    title: {
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
      color: theme.color_text_title,
    },
  });
