import {OptionField, type Option} from '@library/shared/pickers';
import {type ReactNode, useState} from 'react';

export type ActionSheetSelectProps = {
  options: readonly Option<number>[];
  value?: number | string;
  placeholder?: string;
  onChange?: (value: number) => void;
  title?: string;
  description?: ReactNode;
  /** Replaces the row with the value. */
  trigger?: (toggle: () => void) => ReactNode;
  /** Stands below the options. */
  customRender?: (toggle: () => void) => ReactNode;
  showCancel?: boolean;
};

/** A choice of one option, which keeps its value itself. */
export function ActionSheetSelect({
  value,
  onChange,
  customRender,
  showCancel = true,
  ...field
}: ActionSheetSelectProps) {
  const [chosen, setChosen] = useState(value);
  const change = (next?: number) => {
    if (next === undefined) return;
    setChosen(next);
    onChange?.(next);
  };
  return (
    <OptionField
      {...field}
      isCentred
      value={chosen as number}
      below={customRender}
      cancelText={showCancel ? '取消' : ''}
      onChange={change}
    />
  );
}
