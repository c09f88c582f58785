import {FormRow} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';

const genders = [
  {label: '男', value: 1},
  {label: '女', value: 2},
];

/** A second press on what is chosen takes it back: 0. */
export function GenderRow({value, onChange}: {value: number; onChange: (gender: number) => void}) {
  const looks = useTheme(rowLooks);
  return (
    <FormRow label="性别" right={null}>
      {genders.map(gender => {
        const isChosen = gender.value === value;
        return (
          <Pressable
            key={gender.value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={looks.choice}
            onPress={() => onChange(isChosen ? 0 : gender.value)}
          >
            <Icon
              name={isChosen ? 'check-filled' : 'circle-outline'}
              size={18}
              color={isChosen ? looks.chosen.color : looks.mark.color}
            />
            <Text style={[looks.text, isChosen && looks.chosen]}>{gender.label}</Text>
          </Pressable>
        );
      })}
    </FormRow>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    choice: {flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 32},
    mark: {color: theme.grey_5},
    text: {fontSize: theme.font_size_base, color: theme.color_text_title},
    chosen: {color: theme.primary_6},
  });
