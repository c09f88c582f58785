import {type ReactNode, useState} from 'react';
import {PickerField, type PickerFieldProps} from '../ui';
import {OptionSheet, type SeveralOptionsProps, type SingleOptionProps} from './OptionSheet';
import {labelOf, type OptionValue} from './options';

type Trigger = Omit<PickerFieldProps, 'text' | 'onPress'> & {
  /** Replaces the row that shows the choice and opens the options. */
  trigger?: (toggle: () => void) => ReactNode;
  /** Stands below the options in the sheet. */
  below?: (toggle: () => void) => ReactNode;
  onOpen?: () => void;
};

type Own = 'visible' | 'onClose' | 'children' | 'onConfirm';

export type OptionFieldProps<Value extends OptionValue> = Trigger &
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
  trigger,
  below,
  onOpen,
  onChange,
  ...sheet
}: OptionFieldProps<Value>) {
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    if (!isOpen) onOpen?.();
    setOpen(!isOpen);
  };
  const text = [sheet.value ?? []]
    .flat()
    .map(one => labelOf(sheet.options, one as Value))
    .filter(Boolean)
    .join('、');
  return (
    <>
      {trigger?.(toggle) ?? (
        <PickerField {...{text, placeholder, disabled, numberOfLines, textStyle}} onPress={toggle} />
      )}
      <OptionSheet
        {...(sheet as SingleOptionProps<Value>)}
        visible={isOpen}
        onClose={() => setOpen(false)}
        onConfirm={(...chosen) =>
          (onChange as SingleOptionProps<Value>['onConfirm'] | undefined)?.(...chosen)
        }
      >
        {below?.(toggle)}
      </OptionSheet>
    </>
  );
}
