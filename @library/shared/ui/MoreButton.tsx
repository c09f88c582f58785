import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type MoreButtonProps = {isLoading?: boolean; onPress: () => void};

/** Loads more rows, at the end of a list that doesn't do so by scrolling. */
export function MoreButton({isLoading = false, onPress}: MoreButtonProps) {
  const looks = useTheme(buttonLooks);
  return (
    <View style={looks.place}>
      {isLoading ? (
        <View style={looks.busy}>
          {[0, 1, 2].map(at => (
            <View key={at} style={[looks.dot, webStyle({animationDelay: `${at * 0.15 - 0.3}s`})]} />
          ))}
          <Text style={looks.busyText}>加载中...</Text>
        </View>
      ) : (
        <Pressable accessibilityRole="button" hitSlop={6} style={looks.pill} onPress={onPress}>
          <Text style={looks.text}>加载更多</Text>
        </Pressable>
      )}
    </View>
  );
}

const buttonLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_tag, lineHeight: theme.line_height_tag};
  return StyleSheet.create({
    place: {alignItems: 'center', justifyContent: 'center', height: 64},
    pill: {
      justifyContent: 'center',
      height: 32,
      paddingHorizontal: theme.padding_lg,
      borderWidth: theme.border_width_light,
      borderRadius: 16,
      borderColor: theme.grey_6,
    },
    text: {...text, color: theme.color_text_content},
    busy: {flexDirection: 'row', alignItems: 'center', gap: 4},
    busyText: {...text, marginLeft: 4, color: theme.color_text_placeholder},
    dot: webStyle({
      width: 5,
      height: 5,
      borderRadius: 3,
      backgroundColor: theme.grey_8,
      animationKeyframes: {'0%, 100%': {transform: 'none'}, '40%': {transform: 'translateY(-5px)'}},
      animationDuration: '0.9s',
      animationIterationCount: 'infinite',
    }),
  });
};
