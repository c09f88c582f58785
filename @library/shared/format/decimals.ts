// Fractions in double precision are a little off (0.29 × 100 is less than 29): the point is moved in the text.

function movePoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

const rounding = {
  /** Towards zero. */
  cut: Math.trunc,
  /** Down, also for what is below zero. */
  floor: Math.floor,
};
export type Rounding = keyof typeof rounding;

/** Keeps that many decimals. */
export const keepDecimals = (value: number, digits: number, round: Rounding = 'cut'): number =>
  movePoint(rounding[round](movePoint(value, digits)), -digits);

/** The shortest text of a number, written out also where it is tiny. */
export const plainText = (value: number): string => {
  const text = String(value);
  return text.includes('e-') ? value.toFixed(20).replace(/0+$/, '') : text;
};
