import {CHANNEL, CHINA_SALES, SELF_SERVICE} from './departments';

/** The running sales festival: it began two days before the world's first day and lasts five. */
export const festival = {name: '618', startsAfter: -2, days: 5};

type Spans = 'month' | 'twoMonths' | 'quarter' | 'festival';

const targets: Readonly<Record<number, Partial<Record<Spans, number>>>> = {
  [CHINA_SALES]: {month: 150_000_000, twoMonths: 250_000_000, festival: 20_000_000},
  120311: {festival: 14_000_000},
  [CHANNEL]: {month: 300_000_000, quarter: 900_000_000},
  130101: {month: 255_000_000, quarter: 765_000_000},
  130111: {month: 230_000_000, quarter: 690_000_000},
  130112: {month: 25_000_000, quarter: 75_000_000},
  205091: {month: 45_000_000, quarter: 135_000_000},
};

/** A department's target, in yuan. */
export const targetOf = (department: unknown, span: Spans) => targets[Number(department)]?.[span];

/** The most that can count for a department in a month. */
export const monthlyLimitOf = (department: unknown) =>
  Number(department) === SELF_SERVICE ? 3_000_000 : undefined;
