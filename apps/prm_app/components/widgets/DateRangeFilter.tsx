import {dayCount, toDate, writeDate} from '@library/shared/dates';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {CalendarCore, fonts, Text, type Theme, Toast, useTheme, View} from '@norrvik-tesk/vantel';
import {
  CUSTOM_TIME_RANGE,
  dateRangeLabel,
  type DateRangeValue,
  formatDateRangeParams,
  periods,
  type RangeDimension,
} from '../../api';
import {channelEvents, type Place} from '../../events';
import {FilterButton} from './FilterButton';

export type DateRangeFilterProps = {
  value: DateRangeValue;
  onChange: (value: DateRangeValue) => void;
  place: Place;
  /** Has no background of its own. */
  isPlain?: boolean;
  /** The first and the last day that can be chosen. No page sets these and the following limits yet. */
  minDate?: Date;
  maxDate?: Date;
  /** The fewest and the most days of a range of the user's own. */
  minRange?: number;
  maxRange?: number;
};

type Pending = {
  dateDimension: RangeDimension;
  days: readonly Date[];
  /** Whether the next tap in the calendar ends a range. */
  hasBegun?: boolean;
};

/** The first day for which there are figures. */
const FIRST_DAY = new Date(2023, 6, 1);
const dayFormat = 'YYYY-MM-DD';

function pendingOf(value: DateRangeValue): Pending {
  const {dateDimension, startDate, endDate} = formatDateRangeParams(value);
  return {dateDimension, days: [startDate, endDate].flatMap(day => (day && toDate(day)) || [])};
}

function valueOf({dateDimension, days: [first, last]}: Pending): DateRangeValue {
  if (!first || !last) return {dateDimension};
  return {dateDimension, startDate: writeDate(first, dayFormat), endDate: writeDate(last, dayFormat)};
}

/** Chooses a period: a usual one, or days in a calendar. The choice counts once it is confirmed. */
export function DateRangeFilter({
  value,
  onChange,
  place,
  isPlain = false,
  minDate = FIRST_DAY,
  maxDate,
  minRange = 1,
  maxRange = 365,
}: DateRangeFilterProps) {
  const looks = useTheme(filterLooks);
  const [isOpen, setOpen] = useState(false);
  const [pending, setPending] = useState(() => pendingOf(value));
  const [refusals, setRefusals] = useState(0);
  const open = () => {
    setPending(pendingOf(value));
    setOpen(true);
    channelEvents.reportClick(place, 'customDate');
  };
  const close = () => setOpen(false);
  const confirm = () => {
    onChange(valueOf(pending));
    close();
  };
  const chooseDays = (days: readonly Date[]) => {
    const [first, last] = days;
    if (!first || !last) return;
    const length = dayCount([first, last]);
    if (length < minRange) {
      Toast.info(`时间范围不能小于${minRange}天`);
      // The calendar keeps the first day, so that the next tap can end the range.
      setPending({...pending, hasBegun: !pending.hasBegun});
      return pending.hasBegun && setRefusals(count => count + 1);
    }
    if (length <= maxRange) {
      return setPending({dateDimension: CUSTOM_TIME_RANGE, days, hasBegun: !pending.hasBegun});
    }
    Toast.info(`时间范围不能大于${maxRange}天`);
    // Where one day is too short, the first one isn't chosen yet, and the next tap begins anew.
    setPending({...pending, hasBegun: minRange <= 1});
    setRefusals(count => count + 1);
  };

  return (
    <>
      <FilterButton
        text={dateRangeLabel(value)}
        isPlain={isPlain}
        iconColor={looks.presetText.color}
        onPress={open}
      />
      <BottomSheet visible={isOpen} onClose={close} title="选择时间" confirmText="确定" onConfirm={confirm}>
        <View style={looks.presets}>
          {periods.map(preset => {
            const isChosen = preset.value === pending.dateDimension;
            return (
              <Pressable
                key={preset.value}
                accessibilityRole="radio"
                aria-checked={isChosen}
                style={[looks.preset, isChosen && looks.chosen]}
                onPress={() => setPending({dateDimension: preset.value, days: []})}
              >
                <Text style={[looks.presetText, isChosen && looks.chosenText]}>{preset.label}</Text>
              </Pressable>
            );
          })}
        </View>
        <ScrollView style={looks.calendar}>
          {/* Remounted after a refusal, so that it shows the dates that are still chosen. */}
          <CalendarCore
            key={refusals}
            minDate={minDate}
            maxDate={maxDate}
            value={pending.days}
            startsAnew={!pending.hasBegun}
            onChange={(_day, days = []) => chooseDays(days)}
          />
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const filterLooks = (theme: Theme) =>
  StyleSheet.create({
    presets: {flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingVertical: 8},
    preset: {
      flex: 1,
      alignItems: 'center',
      paddingVertical: 6,
      borderRadius: 16,
      backgroundColor: theme.grey_4,
    },
    chosen: {backgroundColor: theme.primary_5},
    presetText: {...fonts.h7, color: theme.grey_10},
    chosenText: {color: theme.white},
    calendar: {height: 450},
  });
