import {useRef} from 'react';
import {TextInput, type TextInputProps} from 'vantel';
import {elementOf} from 'vantel/inner';
import {formatNumber, takeNumber} from './numberText';

type NumberInputProps = Pick<
  TextInputProps,
  'placeholder' | 'placeholderTextColor' | 'autoFocus' | 'style'
> & {
  /** Without separators: "1234.5". */
  value?: string;
  onChange: (value: string) => void;
  maxDecimalLength?: number;
  max?: number;
};

/** An amount as a text, in groups of digits. Only digits and a point can be typed. */
export function NumberInput({
  value = '',
  onChange,
  maxDecimalLength = 4,
  max = 1_000_000,
  ...input
}: NumberInputProps) {
  const field = useRef<HTMLInputElement>(undefined);
  // Delayed, as the press that gives the focus also sets the cursor.
  const goToEnd = () =>
    setTimeout(() => {
      const end = field.current?.value.length ?? 0;
      field.current?.setSelectionRange(end, end);
    });
  return (
    <TextInput
      {...input}
      getRef={made => void (field.current = elementOf<HTMLInputElement>(made))}
      keyboardType="numeric"
      value={formatNumber(value)}
      onFocus={goToEnd}
      onChange={typed => {
        const taken = takeNumber(typed, {decimals: maxDecimalLength, max});
        if (taken !== undefined) onChange(taken);
      }}
    />
  );
}
