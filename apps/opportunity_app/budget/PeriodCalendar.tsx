import {useOpenSheet} from '@library/core/navigation';
import {useState} from 'react';
import {Calendar} from 'vantel';
import {endOfDay, startOfDay} from 'vantel/inner';
import {get2MonthNum} from './split';

export type PeriodCalendarProps = {
  visible: boolean;
  value: readonly Date[];
  onClose: () => void;
  /** `range` reaches from the start of the first day to the end of the last one. */
  onConfirm: (range: readonly [Date, Date]) => void;
};

/** Chooses the period of a budget. Confirming without a choice keeps the present one. */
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
