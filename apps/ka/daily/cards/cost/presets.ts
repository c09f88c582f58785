/*
 * Holds the one-day presets of the cost drawer and finds the one that matches a given range. A
 * range that spans several days, or a day older than the presets, falls to `CUSTOMER`.
 */
import {writeDate} from '@library/shared/dates';
import {addDays} from 'vantel/inner';

export const DATE_FORMAT = 'YYYY-MM-DD';

/**
 * `CUSTOMER` has no entry in `PRESET_CONFIG`, so looking it up there finds nothing.
 */
export const PRESET_KEY = {TODAY: 1, YESTERDAY: 2, BEFORE_YESTERDAY: 3, CUSTOMER: 4} as const;
export type PresetKey = (typeof PRESET_KEY)[keyof typeof PRESET_KEY];

/** "2024-05-01" */
export type CardRange = readonly [start: string, end: string];

/**
 * Returns a function so that the day is computed at each call and stays right past midnight. If
 * today is 2024-05-10, `daysAgo(2)()` gives 2024-05-08 twice.
 */
const daysAgo = (count: number) => (): CardRange => {
  const day = writeDate(addDays(new Date(), -count), DATE_FORMAT);
  return [day, day];
};

/** One day each; whatever else is chosen is `CUSTOMER`. */
export const PRESET_CONFIG = [
  {key: PRESET_KEY.TODAY, label: '今天', range: daysAgo(0)},
  {key: PRESET_KEY.YESTERDAY, label: '昨天', range: daysAgo(1)},
  {key: PRESET_KEY.BEFORE_YESTERDAY, label: '前天', range: daysAgo(2)},
] as const;

/** The preset with which the sheet begins. */
export const getInitialActivePreset = ([start, end]: readonly (string | undefined)[]): PresetKey =>
  PRESET_CONFIG.find(({range}) => start === end && range()[0] === start)?.key ?? PRESET_KEY.CUSTOMER;
