import {useOpenSheet} from '@library/shared/ui';
import {Calendar, type CalendarProps} from 'vantel';

export type DateRangePickerProps = CalendarProps & {visible: boolean; onClose: () => void};

/** Dates for a page. Whatever ends it closes it, and dates that were taken back are no choice. */
export function DateRangePicker({onClose, ...props}: DateRangePickerProps) {
  useOpenSheet(props.visible, onClose);
  const choose = (chosen: Date | readonly Date[] | undefined) => {
    onClose();
    const isEmpty = !chosen || (Array.isArray(chosen) && chosen.length === 0);
    if (!isEmpty) (props.onChange as ((dates: typeof chosen) => void) | undefined)?.(chosen);
  };
  return <Calendar onCancel={onClose} onMaskPress={onClose} {...props} onChange={choose} />;
}
