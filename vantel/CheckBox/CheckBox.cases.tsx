/*
 * Shows the check boxes with a fixed value and with a value that follows the presses.
 */
import {useState} from 'react';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const data = [
  {label: '餐饮', value: 1},
  {label: '零售', value: 2},
  {label: '教育', value: 3},
  {label: '已停用', value: 4, disabled: true},
  {label: '已停用且选中', value: 5, disabled: true},
];

export const states = () => {
  const {CheckBox} = useKit();
  // The value never changes, so a press leaves the ticks alone. Row 5 is both disabled and ticked.
  return <CheckBox data={data} value={[1, 5]} />;
};

export function choices({log}: CaseProps) {
  const {CheckBox} = useKit();
  const [value, setValue] = useState([1, 3]);
  return (
    <CheckBox
      data={data}
      value={value}
      onChange={(next, options, pressed) => {
        // Without this the ticks would stay at 1 and 3.
        setValue(next);
        log('onChange', next, options, pressed);
      }}
    />
  );
}
