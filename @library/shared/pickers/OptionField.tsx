/*
 * Joins a `PickerField` with an `OptionSheet`: a press on the field opens the sheet, and a
 * confirmed choice goes to `onChange`. The choice itself stays with the caller, who has to pass
 * the new `value` back before the field shows it.
 */
import {useState} from 'react';
import {PickerField, type PickerFieldProps} from '../ui';
import {OptionSheet, type SeveralOptionsProps, type SingleOptionProps} from './OptionSheet';
import {labelOf, type OptionValue} from './options';

/**
 * The field sets these three itself, so callers can't pass them.
 */
type Own = 'visible' | 'onClose' | 'onConfirm';

export type OptionFieldProps<Value extends OptionValue> = Omit<PickerFieldProps, 'text' | 'onPress'> &
  (
    | (Omit<SingleOptionProps<Value>, Own> & {onChange?: SingleOptionProps<Value>['onConfirm']})
    | (Omit<SeveralOptionsProps<Value>, Own> & {onChange?: SeveralOptionsProps<Value>['onConfirm']})
  );

/** A row of a form that shows the choice and opens the options. */
export function OptionField<Value extends OptionValue>({
  placeholder,
  disabled,
  numberOfLines,
  textStyle,
  hitSlop,
  onChange,
  ...sheet
}: OptionFieldProps<Value>) {
  const [isOpen, setOpen] = useState(false);
  // Brings both kinds of value to one list: 4 becomes [4], [1, 2] stays [1, 2], and null or
  // undefined becomes []. Empty labels are dropped so that no stray separator appears.
  const text = [sheet.value ?? []]
    .flat()
    .map(one => labelOf(sheet.options, one as Value))
    .filter(Boolean)
    .join('、');
  return (
    <>
      <PickerField
        {...{text, placeholder, disabled, numberOfLines, textStyle, hitSlop}}
        onPress={() => setOpen(true)}
      />
      <OptionSheet
        {...(sheet as SingleOptionProps<Value>)}
        visible={isOpen}
        onClose={() => setOpen(false)}
        onConfirm={(...chosen) =>
          (onChange as SingleOptionProps<Value>['onConfirm'] | undefined)?.(...chosen)
        }
      />
    </>
  );
}
