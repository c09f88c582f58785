import {useOpenSheet} from '@library/core/navigation';
import {useState} from 'react';
import {Calendar, type CalendarProps} from 'vantel';

export type DateRangePickerProps = CalendarProps & {
  visible: boolean;
  onClose: () => void;
  /** Whether `onChange` also gets an emptied choice. */
  allowsEmpty?: boolean;
};

/**
 * A calendar that closes after a choice, a cancel or a tap beside it. The first tap begins a range, the second ends it.
 */
export function DateRangePicker({onClose, allowsEmpty = false, ...props}: DateRangePickerProps) {
  const {visible, onItemPress, onQuickSelect} = props;
  useOpenSheet(visible, onClose);
  const [hasBegun, setBegun] = useState(false);
  const [wasVisible, setWasVisible] = useState(visible);
  if (wasVisible !== visible) {
    setWasVisible(visible);
    setBegun(false);
  }
  const choose = (chosen: Date | readonly Date[] | undefined) => {
    onClose();
    const isEmpty = !chosen || (Array.isArray(chosen) && chosen.length === 0);
    if (allowsEmpty || !isEmpty) (props.onChange as ((dates: typeof chosen) => void) | undefined)?.(chosen);
  };
  return (
    <Calendar
      onCancel={onClose}
      onMaskPress={onClose}
      {...props}
      startsAnew={!hasBegun}
      onItemPress={(...pressed) => {
        setBegun(!hasBegun);
        onItemPress?.(...pressed);
      }}
      onQuickSelect={(...pressed) => {
        setBegun(false);
        onQuickSelect?.(...pressed);
      }}
      onChange={choose}
    />
  );
}
