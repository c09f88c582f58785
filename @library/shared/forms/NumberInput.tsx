import {keepDecimals, plainText} from '@library/shared/format';
import {useState} from 'react';
import {TextInput, type TextInputProps} from 'vantel';

export type NumberInputProps = Omit<
  TextInputProps,
  'value' | 'onChange' | 'onChangeText' | 'keyboardType'
> & {
  value?: number | null;
  onChange?: (value: number | undefined) => void;
  /** Typing further decimals does nothing, so that the saved number is the one on screen. */
  maxDecimalLength?: number;
  /** Typing a greater number does nothing. */
  max?: number;
};

const GROUPS = /\B(?=(\d{3})+$)/g;

/** Writes a number in groups of three digits, with at most `decimals` decimals. */
export function formatNumber(value: number | string, decimals = 4): string {
  const number = Number(String(value).replaceAll(',', ''));
  if (Number.isNaN(number)) return '';
  const [whole = '', fraction] = plainText(keepDecimals(number, decimals, 'floor')).split('.');
  return whole.replace(GROUPS, ',') + (fraction ? `.${fraction}` : '');
}

/** The number at the beginning of a text, without its sign; `undefined` if there is none. */
export function readNumber(text: string): number | undefined {
  const [digits] = /^(\d+\.?\d*|\.\d+)/.exec(text.replace(/^-|[,\s]/g, '')) ?? [];
  return digits === undefined ? undefined : Number(digits);
}

/** Texts that are typed on the way to a number: "0", "0.", "1.0", ".", and ",000" while a new first digit is typed. */
const UNFINISHED = /^([\d,]*\.0*|[\d,]*\.\d*0|[0,]+)?$/;

/** An amount of 0 or more, with its digits grouped while it is typed. 0 counts as empty. */
export function NumberInput({
  value,
  onChange,
  maxDecimalLength = 4,
  max = Infinity,
  onFocus,
  onBlur,
  ...input
}: NumberInputProps) {
  // The text as it was typed; set only while the field has the focus.
  const [typed, setTyped] = useState<string>();
  const isOnTheWay =
    typed !== undefined && UNFINISHED.test(typed) && (readNumber(typed) ?? 0) === (value ?? 0);
  const written = value ? formatNumber(value, maxDecimalLength) : '';
  return (
    <TextInput
      {...input}
      keyboardType="numeric"
      value={isOnTheWay ? typed : written}
      onChange={all => {
        const text = all.replace(/\.\d+$/, decimals => decimals.slice(0, maxDecimalLength + 1));
        const next = readNumber(text);
        if (next !== undefined && next > max) return;
        setTyped(text);
        onChange?.(next);
      }}
      onFocus={event => {
        setTyped(written);
        onFocus?.(event);
      }}
      onBlur={event => {
        setTyped(undefined);
        onBlur?.(event);
      }}
    />
  );
}
