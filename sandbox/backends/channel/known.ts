import type {KnownFields} from '../../backend';

const periods = ['THIS_MONTH', 'THIS_QUARTER', 'LAST_7_DAYS', 'LAST_30_DAYS', 'LAST_90_DAYS'];

/** With whom costs can be compared. */
export const levels = {highLevel: [true, false], sameLevel: [true, false]};

/** What a request for the figures of a category may carry: whose and when, and its own fields. */
export const figuresOf = (category: string, more: KnownFields = {}): KnownFields => ({
  deptId: 'any',
  chooseSalesId: 'any',
  dateDimension: periods,
  cardCategory: [category],
  ...more,
});

/** Where the user can choose days of his own. */
export const ownDays: KnownFields = {
  dateDimension: [...periods, 'YESTERDAY', 'CUSTOM_TIME_RANGE'],
  startDate: 'any',
  endDate: 'any',
};

export const sortedBy = (...columns: readonly string[]): KnownFields => ({
  sortBy: columns,
  sortType: ['ASCEND', 'DESCEND'],
});

/** Figures of today, or of all days until now: nobody chooses a period. */
export const ofToday: KnownFields = {dateDimension: []};

/** Costs of all customers, or only of those whom an agent runs himself, or of the others. */
export const ofCustomers: KnownFields = {selfOp: [0, 1, 2]};

export const untilYesterday: KnownFields = {dateDimension: [...periods, 'YESTERDAY']};
