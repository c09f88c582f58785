import {WheelPicker} from '@library/common/nativeServices';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';

const years = [...Array.from({length: 10}, (_, at) => `${at + 1}年`), '10年+'];

type Props = {
  visible: boolean;
  value: string | undefined;
  onClose: () => void;
  onConfirm: (value: string) => void;
};

/** Chooses how long the employee has worked in his profession. */
export const WorkingYearsSheet = (props: Props) =>
  // Mounted at each opening, so that it begins with the current value.
  props.visible ? <Sheet {...props} /> : null;

function Sheet({value = '', onClose, onConfirm}: Props) {
  const [at, setAt] = useState(Math.max(0, years.indexOf(value)));
  return (
    <BottomSheet
      visible
      title="工作年限"
      confirmText="确定"
      onClose={onClose}
      onConfirm={() => onConfirm(years[at] ?? value)}
    >
      <WheelPicker label="工作年限" data={years} selectedIndex={at} onChange={setAt} />
    </BottomSheet>
  );
}
