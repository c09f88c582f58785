import {FormRow} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';

type Props<Value extends string> = {
  label: string;
  options: readonly {value: Value; text: string}[];
  value: Value | undefined;
  fault: string | undefined;
  disabled?: boolean;
  /** Also at a press on what is chosen. */
  onChange: (value: Value) => void;
};

export const yesNo = [
  {value: '0', text: '否'},
  {value: '1', text: '是'},
] as const;

/** One of a few, all in sight. */
export function ChoiceField<Value extends string>({
  label,
  options,
  value,
  fault,
  disabled = false,
  onChange,
}: Props<Value>) {
  const looks = useTheme(choiceLooks);
  return (
    <FormRow required label={label} right={null} warning={fault ?? ''}>
      <View style={styles.options} accessibilityRole="radiogroup" accessibilityLabel={label}>
        {options.map(option => {
          const isChosen = option.value === value;
          return (
            <Pressable
              key={option.value}
              accessibilityRole="radio"
              accessibilityLabel={option.text}
              aria-checked={isChosen}
              disabled={disabled}
              hitSlop={10}
              style={[styles.option, disabled && styles.locked]}
              onPress={() => onChange(option.value)}
            >
              <Icon
                name={isChosen ? 'check-filled' : 'circle-outline'}
                size={16}
                color={isChosen ? looks.chosen.color : colors.grey_5}
              />
              <Text style={styles.text}>{option.text}</Text>
            </Pressable>
          );
        })}
      </View>
    </FormRow>
  );
}

const choiceLooks = (theme: Theme) => ({chosen: {color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  options: {flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 20},
  option: {flexDirection: 'row', alignItems: 'center', gap: 6},
  text: {fontSize: 14, lineHeight: 22, color: colors.grey_11},
  locked: {opacity: 0.5},
});
