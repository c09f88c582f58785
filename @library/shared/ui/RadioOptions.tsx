import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

export type RadioOption<Value> = {readonly label: string; readonly value: Value; readonly tips?: string};
export type RadioOptionsProps<Value extends number | string> = {
  options: readonly RadioOption<Value>[];
  value: Value | undefined;
  disabled?: boolean;
  accessibilityLabel?: string;
  /** Aligns the options to the right, also those on a second line. */
  alignRight?: boolean;
  /** `onChange` is called for the chosen option, too, so that the page can take the choice back. */
  canClear?: boolean;
  onChange: (value: Value) => void;
};

const CIRCLE = 16;
/** The icon's size: its circle fills three quarters of it. */
const ICON = CIRCLE / 0.75;

/** A few options side by side, each with a tip below it if it has one. */
export function RadioOptions<Value extends number | string>({
  options,
  value: chosen,
  disabled = false,
  accessibilityLabel,
  alignRight = false,
  canClear = false,
  onChange,
}: RadioOptionsProps<Value>) {
  const looks = useTheme(optionLooks);
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={accessibilityLabel}
      style={[looks.options, alignRight && looks.atTheEnd]}
    >
      {options.map(({label, value, tips}) => {
        const isChosen = value === chosen;
        return (
          <Pressable
            key={label}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={disabled}
            hitSlop={8}
            style={looks.option}
            onPress={() => (canClear || !isChosen) && onChange(value)}
          >
            {isChosen ? (
              <Icon name="check-filled" size={ICON} color={looks.chosen.color} style={looks.filled} />
            ) : (
              <View style={[looks.circle, disabled && looks.locked]} />
            )}
            <View>
              <Text style={[looks.label, disabled && looks.faint, isChosen && looks.chosen]}>{label}</Text>
              {!!tips && <Text style={looks.tips}>{tips}</Text>}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const optionLooks = (theme: Theme) =>
  StyleSheet.create({
    options: {flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 8},
    atTheEnd: {justifyContent: 'flex-end'},
    option: {flexDirection: 'row', gap: 6},
    faint: {color: theme.color_text_disabled},
    circle: {
      width: CIRCLE,
      height: CIRCLE,
      borderWidth: 1,
      borderRadius: CIRCLE / 2,
      borderColor: theme.grey_5,
    },
    locked: {backgroundColor: theme.color_ground_dark},
    filled: {margin: (CIRCLE - ICON) / 2},
    label: {color: theme.color_text_title, fontSize: theme.font_size_base, lineHeight: 18},
    chosen: {color: theme.color_brand_primary},
    tips: {color: theme.color_text_placeholder, fontSize: theme.font_size_tip},
  });
