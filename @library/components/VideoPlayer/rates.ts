/** The speeds that the user can choose, with their labels. */
export const PLAY_RATE_LABELS = [
  ['2', '2.0X'],
  ['1.5', '1.5X'],
  ['1.25', '1.25X'],
  ['1.0', '1.0X'],
] as const;

export type PlayRate = (typeof PLAY_RATE_LABELS)[number][0];

export const speedOf = (rate: PlayRate): number => Number(rate);
export const rateLabel = (rate: PlayRate): string =>
  new Map<PlayRate, string>(PLAY_RATE_LABELS).get(rate) ?? '';
