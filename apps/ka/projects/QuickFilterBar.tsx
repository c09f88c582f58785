import type {ReactNode} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {Chip} from './listFilter';

type QuickFilterBarProps<Value extends Chip['value']> = {
  dataSource: readonly (Chip & {readonly value: Value})[];
  value?: Value | undefined;
  /** `undefined` when the chosen chip was tapped. */
  onValueChange: (value: Value | undefined) => void;
  /** Stands at the right end. */
  extra?: ReactNode;
};

/** Chips, of which one can be chosen. */
export function QuickFilterBar<Value extends Chip['value']>({
  dataSource,
  value,
  onValueChange,
  extra,
}: QuickFilterBarProps<Value>) {
  const looks = useTheme(barLooks);
  return (
    <View style={looks.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={looks.chips}>
        {dataSource.map(chip => {
          const isChosen = chip.value === value;
          return (
            <Pressable
              key={chip.value}
              accessibilityRole="button"
              aria-pressed={isChosen}
              style={[looks.chip, isChosen && looks.chosen]}
              onPress={() => onValueChange(isChosen ? undefined : chip.value)}
            >
              <Text style={[looks.label, isChosen && looks.chosenLabel]}>{chip.label}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
      {extra}
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {flexDirection: 'row', alignItems: 'center', height: 46},
    chips: {alignItems: 'center', gap: 8, paddingHorizontal: 12},
    chip: {paddingHorizontal: 12, borderRadius: 14, backgroundColor: theme.color_bg_white},
    chosen: {backgroundColor: theme.primary_1},
    label: {color: theme.color_text_content, fontSize: 12, lineHeight: 28},
    chosenLabel: {color: theme.color_brand_primary},
  });
