import {toDate, writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {isoDay, startOfMonth} from 'vantel/inner';
import type {BizWeek, DayRange} from '../../store/bizWeek';
import {convertWeek2Date, yesterday} from './periods';

export type BizWeekPickerProps = {
  bizWeekIns: BizWeek;
  value?: DayRange;
  minDate?: string;
  maxDate?: string;
  onDateChange: (range: DayRange) => void;
};

const today = (): DayRange => [isoDay(new Date()), isoDay(new Date())];
const isSame = (one: DayRange, other: DayRange) => one[0] === other[0] && one[1] === other[1];

type StepperProps = {text: string; unit: string; onStep: (by: 1 | -1) => void};

function Stepper({text, unit, onStep}: StepperProps) {
  const looks = useTheme(pickerLooks);
  const arrows = {left: -1, right: 1} as const;
  const arrow = (name: 'left' | 'right', label: string) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      style={looks.arrow}
      onPress={() => onStep(arrows[name])}
    >
      <Icon name={name} size={16} color={colors.grey_10} />
    </Pressable>
  );
  return (
    <View style={looks.stepper}>
      {arrow('left', `上一${unit}`)}
      <Text style={looks.month}>{`${text}${unit}`}</Text>
      {arrow('right', `下一${unit}`)}
    </View>
  );
}

/** Chooses business weeks: the second tap extends the range, the third begins a new one. */
export function BizWeekPicker({
  bizWeekIns,
  value = today(),
  minDate,
  maxDate = yesterday(),
  onDateChange,
}: BizWeekPickerProps) {
  const looks = useTheme(pickerLooks);
  const [month, setMonth] = useState(() => startOfMonth(toDate(value[0])));
  const [pending, setPending] = useState<DayRange>();

  const press = (week: DayRange) => {
    // A range that was begun ends if the parent has set another value since then.
    const begun = pending && isSame(value, convertWeek2Date(pending)) ? pending : undefined;
    setPending(begun ? undefined : week);
    onDateChange(convertWeek2Date(week, begun));
  };

  const [start, end] = value;
  const drawWeek = (week: DayRange | undefined, at: number) => {
    if (!week) return <View key={at} style={looks.cell} />;
    const [first, last] = week;
    const isDisabled = (minDate !== undefined && first < minDate) || first > maxDate;
    const isSelected = start === first || (first <= end && end <= last);
    const isInside = start < first && end > last;
    return (
      <Pressable
        key={at}
        accessibilityRole="button"
        aria-pressed={isSelected}
        disabled={isDisabled}
        style={[looks.cell, isInside && looks.inside, isSelected && looks.selected]}
        onPress={() => press(week)}
      >
        <Text style={[looks.days, isSelected && looks.selectedDays, isDisabled && looks.dimmed]}>
          {week.map(day => writeDate(day, 'MM-DD')).join('~')}
        </Text>
      </Pressable>
    );
  };

  return (
    <View style={looks.picker}>
      <View style={looks.steppers}>
        <Stepper
          text={String(month.getFullYear())}
          unit="年"
          onStep={by => setMonth(old => startOfMonth(old, by * 12))}
        />
        <Stepper
          text={String(month.getMonth() + 1)}
          unit="月"
          onStep={by => setMonth(old => startOfMonth(old, by))}
        />
      </View>
      {bizWeekIns.getWeekList(month.getFullYear(), month.getMonth() + 1).map((weeks, row) => (
        <View key={row} style={looks.row}>
          {[0, 1, 2].map(at => drawWeek(weeks[at], at))}
        </View>
      ))}
    </View>
  );
}

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    picker: {paddingHorizontal: theme.padding_md, paddingBottom: theme.padding_md},
    steppers: {flexDirection: 'row', height: 52},
    stepper: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
    arrow: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
    month: {
      minWidth: 60,
      textAlign: 'center',
      fontSize: theme.font_size_subTitle,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    row: {flexDirection: 'row', gap: 8, marginTop: 8},
    cell: {
      flex: 1,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: theme.border_radius_sm,
    },
    inside: {backgroundColor: theme.primary_1},
    selected: {backgroundColor: theme.primary_5},
    days: {fontSize: 13, color: theme.color_text_title},
    selectedDays: {color: theme.white},
    dimmed: {color: theme.color_text_disabled},
  });
