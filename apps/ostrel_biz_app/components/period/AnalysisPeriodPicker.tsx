import {toDate, writeDate} from '@library/shared/dates';
import {useDraft} from '@library/shared/pickers';
import {BottomSheet} from '@library/shared/ui';
import {useMemo, useState} from 'react';
import {StyleSheet} from 'react-native';
import {CalendarCore, Text, type Theme, useTheme, View} from 'vantel';
import {DimensionSwitch} from '../../kit';
import type {BizWeek, DayRange} from '../../store/bizWeek';
import {BizWeekPicker} from './BizWeekPicker';
import {
  type AnalysisPeriodValue,
  calLastPeriodDateByMonth,
  calLastPeriodDateByWeek,
  callLastPeriodDateByDay,
  convertMonth2Date,
  DateDimensionEnum,
  dateDimensionList,
  getInitialDateByAnalysisDimension,
  yesterday,
} from './periods';

export const writeRange = (range: DayRange) => range.map(day => writeDate(day, 'MM-DD')).join(' ~ ');

type CalendarProps = {value: AnalysisPeriodValue; onChange: (value: AnalysisPeriodValue) => void};

/** A calendar for days, or for whole months. */
function PeriodCalendar({value, onChange}: CalendarProps) {
  const {dimension, current} = value;
  const isMonth = dimension === DateDimensionEnum.MONTH;
  const selection = useMemo(() => current.map(toDate), [current]);
  /** The period that the last tap has begun and the next one ends. */
  const [begun, setBegun] = useState<AnalysisPeriodValue>();
  const hasBegun = begun === value;
  const choose = (_date: Date, range?: readonly Date[]) => {
    const [start, end] = range ?? [];
    if (!start || !end) return;
    const days = isMonth ? convertMonth2Date(start, end) : ([writeDate(start), writeDate(end)] as const);
    const last = isMonth ? calLastPeriodDateByMonth(days) : callLastPeriodDateByDay(...days);
    const period = {dimension, current: days, last};
    setBegun(hasBegun ? undefined : period);
    onChange(period);
  };
  return (
    <CalendarCore
      mode={isMonth ? 'month' : 'day'}
      maxDate={toDate(yesterday())}
      value={selection}
      startsAnew={!hasBegun}
      onChange={choose}
    />
  );
}

export type AnalysisPeriodPickerProps = {
  visible: boolean;
  value: AnalysisPeriodValue;
  bizWeekIns: BizWeek;
  onCancel: () => void;
  onConfirm: (value: AnalysisPeriodValue) => void;
};

/** Chooses a period of days, business weeks or months, and shows the period with which it is compared. */
export function AnalysisPeriodPicker({
  visible,
  value,
  bizWeekIns,
  onCancel,
  onConfirm,
}: AnalysisPeriodPickerProps) {
  const looks = useTheme(pickerLooks);
  const [draft, setDraft] = useDraft(value, visible);
  const {dimension, current, last} = draft;
  return (
    <BottomSheet
      visible={visible}
      title="时间选择"
      confirmText="确定"
      onClose={onCancel}
      onConfirm={() => onConfirm(draft)}
    >
      <View style={looks.chosen}>
        <Text style={looks.range}>{writeRange(current)}</Text>
        <Text style={looks.before}>{`上周期时间：${last.join(' ~ ')}`}</Text>
      </View>
      <DimensionSwitch
        style={looks.dimensions}
        value={dimension}
        dimensions={dateDimensionList}
        onValueChange={analysisDimension =>
          setDraft(getInitialDateByAnalysisDimension({analysisDimension, bizWeekIns}))
        }
      />
      {dimension === DateDimensionEnum.WEEK ? (
        <BizWeekPicker
          bizWeekIns={bizWeekIns}
          value={current}
          onDateChange={weeks => setDraft({dimension, current: weeks, last: calLastPeriodDateByWeek(weeks)})}
        />
      ) : (
        <PeriodCalendar key={dimension} value={draft} onChange={setDraft} />
      )}
    </BottomSheet>
  );
}

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    chosen: {alignItems: 'center', gap: 4, paddingVertical: theme.padding_md},
    range: {
      fontSize: 24,
      lineHeight: 32,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    before: {fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
    dimensions: {marginHorizontal: theme.padding_md},
  });
