import {useState} from 'react';
import {
  labelOf,
  type Option,
  OptionSheet,
  type OptionValue,
  type SeveralOptionsProps,
  type SingleOptionProps,
} from '../pickers';
import {FormRow, type FormRowProps} from '../ui';
import type {Verdict} from './formModel';
import type {ValueRowProps} from './TextRow';

/**
 * The props of the sheet that the row doesn't set itself. The sheet's title is the row's label, unless `title` is
 * given.
 */
type Sheet<Props> = Partial<
  Omit<Props, 'visible' | 'options' | 'multiple' | 'value' | 'canClear' | 'onClose' | 'onConfirm'>
>;

type OneChoice<Value extends OptionValue> = {
  multiple?: false;
  value: Value | null | undefined;
  sheet?: Sheet<SingleOptionProps<Value>>;
} & (
  | {canClear?: false; onChange: (value: Value, option: Option<Value>) => void}
  /** With `canClear`, a second tap on the chosen option takes it back, and `onChange` gets `undefined`. */
  | {canClear: true; onChange: SingleOptionProps<Value>['onConfirm']}
);

type SeveralChoices<Value extends OptionValue> = {
  multiple: true;
  canClear?: undefined;
  value: readonly Value[] | undefined;
  sheet?: Sheet<SeveralOptionsProps<Value>>;
  onChange: SeveralOptionsProps<Value>['onConfirm'];
};

export type ChoiceRowProps<Value extends OptionValue> = ValueRowProps &
  Pick<FormRowProps, 'content' | 'numberOfLines'> & {
    options: readonly Option<Value>[];
    fault?: Verdict;
    /** Replaces the sheet with the options. */
    onPress?: () => void;
  } & (OneChoice<Value> | SeveralChoices<Value>);

/** A row of a form whose value is chosen from options in a sheet. */
export function ChoiceRow<Value extends OptionValue>(props: ChoiceRowProps<Value>) {
  const [isOpen, setOpen] = useState(false);
  const {label, options} = props;
  const chosen = props.multiple ? (props.value ?? []) : [props.value];
  const sheet = {visible: isOpen, title: label, options, onClose: () => setOpen(false)};
  return (
    <>
      <FormRow
        {...props}
        content={props.content ?? chosen.map(value => labelOf(options, value)).filter(Boolean)}
        warning={props.fault}
        onPress={props.onPress ?? (() => setOpen(true))}
      />
      {props.multiple ? (
        <OptionSheet {...sheet} multiple value={props.value} onConfirm={props.onChange} {...props.sheet} />
      ) : (
        <OptionSheet
          {...sheet}
          canClear={props.canClear}
          value={props.value}
          onConfirm={props.onChange as SingleOptionProps<Value>['onConfirm']}
          {...props.sheet}
        />
      )}
    </>
  );
}
