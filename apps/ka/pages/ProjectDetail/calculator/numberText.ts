const GROUPS = /\B(?=(\d{3})+$)/g;

const cut = (text: string, decimals: number, group: (whole: string) => string) => {
  const [whole = '', ...rest] = text.split('.');
  return rest.length > 0 ? `${group(whole)}.${(rest[0] ?? '').slice(0, decimals)}` : group(whole);
};

/** Groups of three digits, also while a number is still being typed: "1234." is "1,234.". */
export const formatNumber = (text: string, decimals = 4): string =>
  cut(text.replaceAll(',', ''), decimals, whole => whole.replace(GROUPS, ','));

const NUMBER = /^(0|[1-9]\d*)(\.\d*)?$/;

/** The number in a typed text; `undefined` for one that is no number, or too large. */
export function takeNumber(typed: string, {decimals, max}: {decimals: number; max: number}) {
  const text = typed.replaceAll(',', '');
  if (text === '') return '';
  return NUMBER.test(text) && Number(text) <= max ? cut(text, decimals, whole => whole) : undefined;
}
