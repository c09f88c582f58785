import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {Loading} from './LoadState';

export type MoreButtonProps = {isLoading?: boolean; onPress: () => void};

/** Below rows that end on the page: asks for the next ones. */
export function MoreButton({isLoading = false, onPress}: MoreButtonProps) {
  const looks = useTheme(buttonLooks);
  return (
    <View style={looks.place}>
      {isLoading ? (
        <Loading text="加载中..." size={16} color={looks.busy.color} />
      ) : (
        <Pressable accessibilityRole="button" hitSlop={6} style={looks.pill} onPress={onPress}>
          <Text style={looks.text}>加载更多</Text>
        </Pressable>
      )}
    </View>
  );
}

const buttonLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    place: {alignItems: 'center', justifyContent: 'center', height: 64},
    pill: {
      justifyContent: 'center',
      height: 32,
      paddingHorizontal: theme.padding_lg,
      borderWidth: theme.border_width_light,
      borderRadius: 16,
      borderColor: theme.grey_6,
    },
    text: {fontSize: theme.font_size_subContent, color: theme.color_text_content},
  }),
  busy: {color: theme.color_text_placeholder},
});
