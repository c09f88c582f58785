export type OptionValue = number | string;

export type Option<Value extends OptionValue = OptionValue> = {
  label: string;
  value: Value;
  description?: string;
  disabled?: boolean;
};

/** Back ends write the same id sometimes as a number and sometimes as a text. A missing value isn't the same as 0. */
export const isSameValue = (one?: OptionValue | null, other?: OptionValue | null) =>
  String(one ?? '') === String(other ?? '');

/** Removes the value if it is there, and appends it otherwise. */
export const toggled = <Value extends OptionValue>(
  values: readonly Value[],
  value: Value,
): readonly Value[] =>
  values.some(one => isSameValue(one, value))
    ? values.filter(one => !isSameValue(one, value))
    : [...values, value];

export const labelOf = (options: readonly Option[], value?: OptionValue | null) =>
  options.find(option => isSameValue(option.value, value))?.label ?? '';
