// Sums of decimal fractions carry noise in their last digits: 0.1 + 0.2 is a little more than 0.3.

const decimalsOf = (value: number) => {
  const [digits = '', exponent = '0'] = String(value).toLowerCase().split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
};

export function addExactly(one: number, other: number): number {
  const scale = 10 ** Math.max(decimalsOf(one), decimalsOf(other));
  return (Math.round(one * scale) + Math.round(other * scale)) / scale;
}

/** The part in whole percent, rounded down; 0 if `whole` is 0. */
export const wholePercent = (part: number, whole: number): number =>
  whole === 0 ? 0 : Math.trunc(Number(((part / whole) * 100).toFixed(8)));
