import type {KnownFields} from '../../backend';
import {seenDepartment, seenPerson} from '../../kinds/business';
import {dayUntil, inScope} from '../../kinds/channel';
import {day} from '../../kinds/values';

const periods = ['THIS_MONTH', 'THIS_QUARTER', 'LAST_7_DAYS', 'LAST_30_DAYS', 'LAST_90_DAYS'];

/** The switches for comparing with the department above and with those beside it. */
export const levels = {highLevel: [true, false], sameLevel: [true, false]};

/** The fields of a request for a category's figures: department, salesperson, period, and its own ones. */
export const figuresOf = (category: string, more: KnownFields = {}): KnownFields => ({
  deptId: seenDepartment,
  chooseSalesId: seenPerson,
  dateDimension: periods,
  cardCategory: [category],
  ...more,
});

/** The fields of requests whose user can choose any days. */
export const ownDays: KnownFields = {
  dateDimension: [...periods, 'YESTERDAY', 'CUSTOM_TIME_RANGE'],
  startDate: dayUntil('endDate'),
  endDate: day,
};

export const sortedBy = (...columns: readonly string[]): KnownFields => ({
  sortBy: columns,
  sortType: ['ASCEND', 'DESCEND'],
});

/** For figures of today, or of all days until now: the request names no period. */
export const ofToday: KnownFields = {dateDimension: []};

/** 0: all customers, 1: those that agents run themselves, 2: the others. */
export const ofCustomers: KnownFields = {selfOp: [0, 1, 2]};

export const untilYesterday: KnownFields = {dateDimension: [...periods, 'YESTERDAY']};

/** The row whose parts are asked for: a customer, an agent or a group of agents. */
export const belowRow: KnownFields = {
  advCompanyId: inScope('customer'),
  agentCompanyId: inScope('agent'),
  agentGroupCode: inScope('agentGroup'),
};
