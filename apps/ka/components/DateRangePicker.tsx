import {useOpenSheet} from '@library/core/navigation';
import {Calendar, type CalendarProps} from 'vantel';

export type DateRangePickerProps = CalendarProps & {
  visible: boolean;
  onClose: () => void;
  /** Dates that were taken back are a choice, too. */
  allowsEmpty?: boolean;
};

/** Dates for a page. Whatever ends it closes it. */
export function DateRangePicker({onClose, allowsEmpty = false, ...props}: DateRangePickerProps) {
  useOpenSheet(props.visible, onClose);
  const choose = (chosen: Date | readonly Date[] | undefined) => {
    onClose();
    const isEmpty = !chosen || (Array.isArray(chosen) && chosen.length === 0);
    if (allowsEmpty || !isEmpty) (props.onChange as ((dates: typeof chosen) => void) | undefined)?.(chosen);
  };
  return <Calendar onCancel={onClose} onMaskPress={onClose} {...props} onChange={choose} />;
}
