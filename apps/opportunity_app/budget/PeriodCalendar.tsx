import {useOpenSheet} from '@library/core/navigation';
import {useState} from 'react';
import {Calendar} from 'vantel';
import {endOfDay, startOfDay} from 'vantel/inner';
import {get2MonthNum} from './split';

export type PeriodCalendarProps = {
  visible: boolean;
  value: readonly Date[];
  onClose: () => void;
  /** From the start of the first day to the end of the last. */
  onConfirm: (range: readonly [Date, Date]) => void;
};

/** When money is spent. Nothing is no choice here: the period stays then. */
export function PeriodCalendar({visible, value, onClose, onConfirm}: PeriodCalendarProps) {
  const [quickSelect] = useState(() => [
    'month' as const,
    'bimonthly' as const,
    {label: '上双月', value: 'getPreTwoMonthNum', dates: get2MonthNum(-2)},
    {label: '下双月', value: 'getNextTwoMonthNum', dates: get2MonthNum(2)},
  ]);
  useOpenSheet(visible, onClose);
  return (
    <Calendar
      visible={visible}
      value={value}
      cancelText="重置"
      quickSelect={quickSelect}
      onCancel={onClose}
      onMaskPress={onClose}
      onChange={([first, last = first] = []) => {
        onClose();
        if (first && last) onConfirm([startOfDay(first), endOfDay(last)]);
      }}
    />
  );
}
