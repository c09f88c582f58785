/*
 * Draws a hint as a bubble with a line and a dot hanging from it. It takes no presses, so what
 * lies behind it stays usable, and it has no place of its own: the caller's `style` sets `right`
 * and `bottom`.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';

/** Points at 系统分享, for phones whose messenger doesn't take pictures from the app. */
export function HintBubble({style}: {style?: StyleProp<ViewStyle>}) {
  const looks = useTheme(bubbleLooks);
  return (
    <View style={[looks.place, style]}>
      <View style={looks.bubble}>
        <Text style={looks.text}>微信无法分享时可以使用它哦</Text>
      </View>
      <View style={looks.line} />
      <View style={looks.dot} />
    </View>
  );
}

/**
 * The line and the dot share one axis, 25 from the right edge: 24 + 2 / 2 and 21 + 8 / 2. Change
 * their margins and widths together.
 */
const bubbleLooks = (theme: Theme) =>
  StyleSheet.create({
    place: {position: 'absolute', width: 135, alignItems: 'flex-end', pointerEvents: 'none'},
    bubble: {
      paddingVertical: 8,
      paddingHorizontal: 12,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_brand_primary,
    },
    text: {...fonts.h5, color: 'rgba(255, 255, 255, 0.9)'},
    line: {width: 2, height: 22, marginRight: 24, backgroundColor: theme.color_brand_primary},
    dot: {
      width: 8,
      height: 8,
      marginRight: 21,
      borderRadius: 4,
      backgroundColor: theme.color_brand_primary,
    },
  });
