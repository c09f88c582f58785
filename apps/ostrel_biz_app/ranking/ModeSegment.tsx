import {useState} from 'react';
import {Pressable, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';

export type SegmentOption<Value> = {label: string; value: Value};

export type ModeSegmentProps<Value> = {
  options: readonly [SegmentOption<Value>, SegmentOption<Value>];
  /** What is chosen at first; from then on it keeps the choice itself. */
  initialValue: Value;
  /** Also when it was chosen already. */
  onChange: (value: Value, at: number, option: SegmentOption<Value>) => void;
};

/** One of two ways to look at the same thing, under a thumb that slides. */
export function ModeSegment<Value extends string>({
  options,
  initialValue,
  onChange,
}: ModeSegmentProps<Value>) {
  const looks = useTheme(segmentLooks);
  const [chosen, setChosen] = useState(initialValue);
  return (
    <View accessibilityRole="tablist" style={looks.bar}>
      <View style={[looks.thumb, chosen === options[1].value && looks.right]} />
      {options.map((option, at) => {
        const isChosen = option.value === chosen;
        return (
          <Pressable
            key={option.value}
            accessibilityRole="tab"
            accessibilityState={{selected: isChosen}}
            style={looks.option}
            onPress={() => {
              setChosen(option.value);
              onChange(option.value, at, option);
            }}
          >
            <Text style={[looks.label, isChosen && looks.chosen]}>{option.label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const segmentLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      height: 30,
      borderRadius: theme.border_radius_sm,
      backgroundColor: colors.background,
    },
    thumb: {
      position: 'absolute',
      top: 2.5,
      left: 2,
      width: '50%',
      height: 25,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.white,
      boxShadow: '0 1px 3px rgba(52, 51, 59, 0.12)',
      transitionProperty: 'left',
      transitionDuration: '200ms',
    } as ViewStyle,
    right: {left: 'calc(50% - 2px)'} as unknown as ViewStyle,
    option: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    label: {
      color: theme.color_text_placeholder,
      fontSize: 12,
      lineHeight: 17,
      fontWeight: theme.font_weight_medium,
    },
    chosen: {color: theme.color_brand_primary},
  });
