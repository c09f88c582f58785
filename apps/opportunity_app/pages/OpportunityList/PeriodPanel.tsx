import {monthBlock} from '@library/shared/dates';
import {FilterButtons} from '@library/shared/filters';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {CalendarCore, View} from 'vantel';

export type Period = readonly Date[];

const twoMonths = (label: string, value: string, offset: number) => ({
  label,
  value,
  dates: monthBlock(new Date(), 2, offset),
});

/** Filters opportunities by the period of their budgets. */
export function PeriodPanel({value, onConfirm}: {value: Period; onConfirm: (period: Period) => void}) {
  const [period, setPeriod] = useState(value);
  const [quickSelect] = useState(() => [
    'month' as const,
    twoMonths('本双月', 'bimonthly', 0),
    twoMonths('上双月', 'last', -2),
    twoMonths('下双月', 'next', 2),
  ]);
  return (
    <View>
      <View style={styles.calendar}>
        <CalendarCore
          value={period}
          quickSelect={quickSelect}
          onChange={(_day, range = []) => setPeriod(range)}
          onQuickSelect={(_key, _option, range) => setPeriod(range)}
        />
      </View>
      <FilterButtons onReset={() => setPeriod([])} onConfirm={() => onConfirm(period)} />
    </View>
  );
}

const styles = StyleSheet.create({calendar: {minHeight: 440}});
