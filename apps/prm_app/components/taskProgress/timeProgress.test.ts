/*
 * Pins the numbers of both functions, with the dates and times passed in, so that the results
 * don't depend on the day of the run.
 */
import {expect, it} from 'vitest';
import {getTimeProgress, paceOf} from './timeProgress';

// On 15 May 14 of 31 days have passed, which gives 45.16; of the quarter it is 30 + 14 of 91. The
// 30 / 91 of 1 May is 32.967, so 32.96 shows that decimals are cut, not rounded.
it.each([
  ['month', '2024-05-15', 45.16],
  ['quarter', '2024-05-15', 48.35],
  ['month', '2024-05-31', 96.77],
  // The period that has just begun has no figures yet: these are still of the one before.
  ['month', '2024-05-01', 100],
  ['quarter', '2024-05-01', 32.96],
  ['quarter', '2024-07-01', 100],
] as const)('knows how much of a %s is over on %s', (period, day, share) => {
  expect(getTimeProgress(period, new Date(`${day}T15:35:00`))).toBe(share);
});

// Equal parts, as 50 and 50, don't count as ahead. The gap has no sign, so `isAhead` must tell its
// direction.
it.each([
  [0.12345, 10, {hasTask: true, reached: 12.34, isAhead: true, gap: 2.34}],
  [0.4567, 33.33, {hasTask: true, reached: 45.67, isAhead: true, gap: 12.34}],
  [1.5, 45.16, {hasTask: true, reached: 150, isAhead: true, gap: 104.84}],
  [0.5, 50, {hasTask: true, reached: 50, isAhead: false, gap: 0}],
  [0, 45.16, {hasTask: true, reached: 0, isAhead: false, gap: 45.16}],
  [9_999_999_999, 45.16, {hasTask: true, reached: 0, isAhead: false, gap: 45.16}],
  [null, 45.16, {hasTask: false, reached: 0, isAhead: false, gap: 45.16}],
])('compares a task done to %s with a time of %s %%', (ratio, time, pace) => {
  expect(paceOf(ratio, time)).toEqual(pace);
});
