import {toDate, writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {DateRangePicker} from '../../../../components/DateRangePicker';
import {FilterTrigger} from './FilterTrigger';

type DateFilterProps = {
  /** The first and the last day, as "2024-05-01". */
  date: readonly string[] | undefined;
  onDateChange: (date: readonly string[]) => void;
};

/** A single day is a period of one day. */
const daysOf = ([start, end = start]: readonly Date[] = []): string[] =>
  start && end ? [writeDate(start), writeDate(end)] : [];

export function DateFilter({date = [], onDateChange}: DateFilterProps) {
  const [isOpen, setOpen] = useState(false);
  const isSet = date.length > 0;
  return (
    <>
      <FilterTrigger
        name="时间"
        label={isSet ? date.map(day => writeDate(day, 'MM-DD')).join(' ~ ') : '请选择时间'}
        isSet={isSet}
        isOpen={isOpen}
        onPress={() => setOpen(true)}
      />
      <DateRangePicker
        allowsEmpty
        visible={isOpen}
        value={date.map(toDate)}
        onClose={() => setOpen(false)}
        onChange={chosen => onDateChange(daysOf(chosen))}
      />
    </>
  );
}
