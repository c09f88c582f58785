import {RadioRow, type RadioRowProps} from '@library/shared/forms';

export const yesNo = [
  {value: '0', label: '否'},
  {value: '1', label: '是'},
] as const;

/** A row with a few choices, all of them visible. */
export const RadioCircle = <Value extends string>(row: RadioRowProps<Value>) => (
  <RadioRow required alignRight {...row} />
);
