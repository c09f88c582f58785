import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

type PressableValueProps = {
  label: string;
  texts: readonly string[];
  placeholder: string;
  /** Tells how many there are. */
  hasCount?: boolean;
  onPress: () => void;
};

/** What is chosen, and the way to choose it. */
export function PressableValue({label, texts, placeholder, hasCount = false, onPress}: PressableValueProps) {
  const looks = useTheme(valueLooks);
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} style={looks.row} onPress={onPress}>
      <Text numberOfLines={1} style={[looks.text, texts.length === 0 && looks.empty]}>
        {texts.join(',') || placeholder}
      </Text>
      {hasCount && texts.length > 1 && (
        <View style={looks.badge}>
          <Text style={looks.count}>{texts.length}</Text>
        </View>
      )}
      <Icon name="right" size={18} color={looks.empty.color} />
    </Pressable>
  );
}

const valueLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4},
    text: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h4,
    },
    empty: {color: '#D0CFD7'},
    badge: {paddingHorizontal: 6, borderRadius: 4, backgroundColor: theme.primary_1},
    count: {
      color: theme.color_brand_primary,
      fontSize: theme.font_size_tag,
      lineHeight: theme.line_height_tag,
    },
  });
