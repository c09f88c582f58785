export type OptionValue = number | string;

export type Option<Value extends OptionValue = OptionValue> = {
  label: string;
  value: Value;
  description?: string;
  disabled?: boolean;
};

/** Back ends write one id now as a number, now as a text. Nothing chosen is no option, not even 0. */
export const isSameValue = (one?: OptionValue | null, other?: OptionValue | null) =>
  String(one ?? '') === String(other ?? '');

/** Takes the value out, or puts it last. */
export const toggled = <Value extends OptionValue>(
  values: readonly Value[],
  value: Value,
): readonly Value[] =>
  values.some(one => isSameValue(one, value))
    ? values.filter(one => !isSameValue(one, value))
    : [...values, value];

export const labelOf = (options: readonly Option[], value?: OptionValue | null) =>
  options.find(option => isSameValue(option.value, value))?.label ?? '';
