import type {EnumOption} from '@library/shared/enums';
import {OptionSheet} from '@library/shared/pickers';
import {useState} from 'react';
import {PressableValue} from './PressableValue';

type Value = EnumOption['value'];

type FieldActionSheetProps = {
  options: readonly EnumOption[];
  title: string;
  placeholder?: string;
} & (
  | {multiple?: false; value?: Value; onChange: (value: Value | undefined) => void}
  | {multiple: true; value?: readonly Value[]; onChange: (values: readonly Value[]) => void}
);

/** Chooses from a list in a drawer. */
export function FieldActionSheet({placeholder = '请选择', ...props}: FieldActionSheetProps) {
  const {options, title} = props;
  const [isOpen, setOpen] = useState(false);
  const chosen = props.multiple ? (props.value ?? []) : [props.value];
  const sheet = {visible: isOpen, title, options, onClose: () => setOpen(false)};
  return (
    <>
      <PressableValue
        label={title}
        texts={options.filter(({value}) => chosen.includes(value)).map(({label}) => label)}
        placeholder={placeholder}
        onPress={() => setOpen(true)}
      />
      {props.multiple ? (
        <OptionSheet {...sheet} multiple value={props.value} onConfirm={values => props.onChange(values)} />
      ) : (
        <OptionSheet {...sheet} canClear value={props.value} onConfirm={value => props.onChange(value)} />
      )}
    </>
  );
}
