// Fractions in double precision are a little off (0.29 × 100 is less than 29), so these functions move the decimal
// point in the number's text.

/** Moves the decimal point: 2 places multiply by 100, -4 divide by 10,000. */
export function movePoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

const exactly = (round: (value: number) => number) => (value: number, digits: number) =>
  movePoint(round(movePoint(value, digits)), -digits);

const rounding = {
  /** Towards zero. */
  cut: exactly(Math.trunc),
  /** Down, also for what is below zero. */
  floor: exactly(Math.floor),
  /** Halves go away from zero. */
  nearest: exactly(value => Math.sign(value) * Math.round(Math.abs(value))),
};
export type Rounding = keyof typeof rounding;

export const keepDecimals = (value: number, digits: number, round: Rounding = 'cut'): number =>
  rounding[round](value, digits);

const decimalsOf = (value: number) => {
  const [digits = '', exponent = '0'] = String(value).split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
};

/** Adds without the errors of binary fractions: 0.1 and 0.2 are 0.3. */
export function addExactly(...values: readonly number[]): number {
  const places = Math.max(0, ...values.map(decimalsOf));
  return movePoint(
    values.reduce((sum, value) => sum + movePoint(value, places), 0),
    -places,
  );
}

/** Multiplies without the errors of binary fractions: 1.1 times 1.1 is 1.21. */
export function multiplyExactly(one: number, other: number): number {
  const [places, otherPlaces] = [decimalsOf(one), decimalsOf(other)];
  return movePoint(movePoint(one, places) * movePoint(other, otherPlaces), -places - otherPlaces);
}

/** The shortest text of a number, without an exponent even if it is tiny. */
export const plainText = (value: number): string => {
  const text = String(value);
  return text.includes('e-') ? value.toFixed(20).replace(/0+$/, '') : text;
};
