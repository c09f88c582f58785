/*
 * Draws a wrapping row of buttons and marks the one whose value equals `value`. It keeps no choice
 * of its own: a press hands the option's value to `onChange`, and the fill moves only when the
 * parent passes that value back in.
 */
import type {Option, OptionValue} from '@library/shared/pickers';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';

export type ButtonGroupProps<Value extends OptionValue> = {
  options: readonly Option<Value>[];
  value: Value;
  /**
   * Also called when the chosen button is pressed again, so it must bear the value that is already
   * set.
   */
  onChange: (value: Value) => void;
};

/** A button for each option; the chosen one is filled. */
export function ButtonGroup<Value extends OptionValue>({options, value, onChange}: ButtonGroupProps<Value>) {
  const looks = useTheme(groupLooks);
  return (
    <View accessibilityRole="tablist" style={looks.row}>
      {options.map(option => {
        // A `value` that equals no option leaves all buttons unfilled.
        const isChosen = option.value === value;
        return (
          <Pressable
            key={option.value}
            accessibilityRole="tab"
            aria-selected={isChosen}
            hitSlop={4}
            style={[looks.button, isChosen && looks.chosen]}
            onPress={() => onChange(option.value)}
          >
            <Text style={[looks.text, isChosen && looks.chosenText]}>{option.label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const groupLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
    button: {paddingHorizontal: 12, paddingVertical: 4, borderRadius: 14, backgroundColor: theme.background},
    chosen: {backgroundColor: theme.color_brand_primary},
    text: {fontSize: 12, lineHeight: 20, color: theme.grey_10},
    chosenText: {fontWeight: theme.font_weight_medium, color: theme.white},
  });
