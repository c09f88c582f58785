import {labelOf, OptionSheet} from '@library/shared/pickers';
import {FormRow} from '@library/shared/ui';
import {useState} from 'react';

type Id = number | string;

type Props<Value extends Id> = {
  label: string;
  options: readonly {label: string; value: Value}[];
  value: Value | undefined;
  required?: boolean;
  disabled?: boolean;
  /** In place of 请选择. */
  emptyText?: string;
  /** Instead of the options. */
  onPress?: () => void;
  onChange: (value: Value | undefined) => void;
};

/** A row of a plan that is chosen from a sheet. */
export function TaskCardItem<Value extends Id>({
  label,
  options,
  value,
  required,
  disabled = false,
  emptyText = disabled ? '' : '请选择',
  onPress,
  onChange,
}: Props<Value>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FormRow
        label={label}
        required={required}
        disabled={disabled}
        placeholder={emptyText}
        content={labelOf(options, value)}
        onPress={onPress ?? (() => setOpen(true))}
      />
      <OptionSheet
        visible={isOpen}
        title={label}
        options={options}
        value={value}
        onClose={() => setOpen(false)}
        onConfirm={next => {
          setOpen(false);
          onChange(next);
        }}
      />
    </>
  );
}
