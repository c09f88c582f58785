/*
 * Draws a row of tags with the current one marked and keeps no state: a tap only reports the tag's
 * value, and the mark moves once the parent passes that value back.
 */
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';

type ChoiceTagsProps<Value> = {
  /**
   * Labels are also the React keys, so they must differ within one row.
   */
  options: readonly {readonly label: string; readonly value: Value}[];
  /**
   * Compared with `===`: 1 doesn't match '1', and a value that no option has leaves every tag
   * unmarked.
   */
  value: Value;
  /**
   * Also called for a tap on the tag that is already chosen.
   */
  onChange: (value: Value) => void;
};

/** One of a few, side by side. */
export function ChoiceTags<Value extends boolean | number | string>({
  options,
  value: chosen,
  onChange,
}: ChoiceTagsProps<Value>) {
  const looks = useTheme(tagLooks);
  return (
    <View accessibilityRole="radiogroup" style={looks.tags}>
      {options.map(({label, value}) => (
        <Pressable
          key={label}
          accessibilityRole="radio"
          accessibilityState={{checked: value === chosen}}
          style={[looks.tag, value === chosen && looks.chosen]}
          onPress={() => onChange(value)}
        >
          <Text style={[looks.text, value === chosen && looks.chosenText]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * `chosen` and `chosenText` are laid over `tag` and `text`, so they need only the colours that
 * change.
 */
const tagLooks = (theme: Theme) =>
  StyleSheet.create({
    tags: {flexDirection: 'row', gap: theme.padding_sm},
    tag: {paddingHorizontal: 12, paddingVertical: 5, borderRadius: 4, backgroundColor: theme.grey_1},
    chosen: {backgroundColor: theme.primary_1},
    text: {...fonts.h7, color: theme.color_text_title},
    chosenText: {color: theme.color_brand_primary},
  });
