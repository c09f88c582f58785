/*
 * Gallery cases for the option sheet, opened through its field: a single choice that can be
 * cleared, several choices with a row that ticks all, and a centred list.
 */
import {useState} from 'react';
import type {CaseProps} from '../../../tools/gallery/case';
import {OptionField} from './OptionField';

const options = [
  {label: '行业一部', value: 1, description: '美妆、食品'},
  {label: '行业二部', value: 2},
  {label: '已停用', value: 3, disabled: true},
  {label: '区域业务部', value: 4},
];

export function one({log}: CaseProps) {
  const [value, setValue] = useState<number>();
  return (
    <OptionField
      title="选择部门"
      canClear
      options={options}
      value={value}
      onChange={next => {
        // `next` is undefined when the chosen option is tapped again, because of `canClear`.
        setValue(next);
        log('onChange', next);
      }}
    />
  );
}

export function several({log}: CaseProps) {
  // Starts with 2 ticked. 全选 then ticks 1, 2 and 4, since 3 is disabled.
  const [value, setValue] = useState<readonly number[]>([2]);
  return (
    <OptionField
      multiple
      title="选择部门"
      selectAllText="全选"
      options={options}
      value={value}
      onChange={next => {
        setValue(next);
        log('onChange', next);
      }}
    />
  );
}

/**
 * Without `onChange` a tap just closes the sheet, and the value stays 4.
 */
export const centred = () => <OptionField isCentred options={options} value={4} placeholder="请选择部门" />;
