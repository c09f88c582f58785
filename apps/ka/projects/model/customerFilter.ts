import {type DateInput, toDate, writeDate} from '@library/shared/dates';
import {addDays} from 'vantel/inner';
import {calLastPeriodDateBaseDay} from '../../text/periods';
import {pickByNotEmptyValue} from '../../text/values';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, PROJECT_CATEGORY} from '../constants';
import type {ProjectDetailInfo} from '../record';

type Code = number | string;

/** A customer, company or group that the user has picked by its name. */
export type PickedEntity = {readonly id: Code; readonly name: string};

/** The user's choices on a project's page. */
export type CustomerFilterValue = {
  readonly projectId: number;
  readonly category: number;
  readonly activityType?: Code | undefined;
  readonly deptId?: number | undefined;
  /** The first and the last day, as "2024-05-01". */
  readonly date?: readonly string[] | undefined;
  /** The granularity in which customers are shown. */
  readonly customerItemType: number;
  readonly todayRewardProbability?: Code | undefined;
  readonly customerNameList?: readonly PickedEntity[] | undefined;
  readonly companyNameList?: readonly PickedEntity[] | undefined;
  readonly groupNameList?: readonly PickedEntity[] | undefined;
  readonly relationGroupNameList?: readonly PickedEntity[] | undefined;
  readonly customerLevel?: readonly Code[] | undefined;
  readonly customerType?: readonly Code[] | undefined;
  /** A `DISPLAY_CUSTOMER_TYPE`; `undefined` for all. */
  readonly displayCustomerType?: number | undefined;
};

/** `update` gets the filter as it is at that moment. */
export type SetCustomerFilter = (update: (previous: CustomerFilterValue) => CustomerFilterValue) => void;

/** The filter as the back end takes it. */
export type ProjectCustomerFilter = {
  readonly projectId: number;
  readonly customerItemType: number;
  readonly departmentId?: number | undefined;
  readonly thisPeriodStartDate?: string;
  readonly thisPeriodEndDate?: string;
  readonly lastPeriodStartDate?: string;
  readonly lastPeriodEndDate?: string;
  readonly customerNameList?: readonly string[];
  readonly groupNameList?: readonly string[];
  readonly relationGroupIdList?: readonly Code[];
  readonly companyIdList?: readonly Code[];
  readonly customerNameOrId?: string;
  readonly companyNameOrId?: string;
  readonly relationGroupNameOrId?: string;
  readonly todayRewardProbability?: Code;
  readonly displayCustomerType?: number;
  readonly customerLevel?: readonly Code[];
};

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

/** The `activityType` of activities that choose their customers by level. */
const BY_LEVEL = 2;

/** Whether relation groups can be filtered by their customers' level. */
export const hasLevels = ({
  customerItemType,
  category,
  activityType,
}: Pick<CustomerFilterValue, 'customerItemType' | 'category' | 'activityType'>): boolean =>
  category === PROJECT_CATEGORY.STIMULATE && activityType === BY_LEVEL && customerItemType === RELATE_GROUP;

type NameField = 'customerNameList' | 'companyNameList' | 'groupNameList' | 'relationGroupNameList';

const oneName: Readonly<Record<number, readonly [field: keyof ProjectCustomerFilter, from: NameField]>> = {
  [ACCOUNT]: ['customerNameOrId', 'customerNameList'],
  [CUSTOMER]: ['customerNameOrId', 'customerNameList'],
  [COMPANY]: ['companyNameOrId', 'companyNameList'],
  [RELATE_GROUP]: ['relationGroupNameOrId', 'relationGroupNameList'],
};
const manyNames: Readonly<Record<number, 'customerNameList' | 'groupNameList'>> = {
  [ACCOUNT]: 'customerNameList',
  [CUSTOMER]: 'customerNameList',
  [COMPANY]: 'customerNameList',
  [GROUP]: 'groupNameList',
};

/** The chosen days, and those that they are compared with. */
export function periodsOf(date: CustomerFilterValue['date']) {
  const [start, end = start] = date ?? [];
  if (!start || !end) return {};
  const [lastStart, lastEnd] = calLastPeriodDateBaseDay([start, end]);
  return {
    thisPeriodStartDate: start,
    thisPeriodEndDate: end,
    lastPeriodStartDate: lastStart,
    lastPeriodEndDate: lastEnd,
  };
}

/**
 * `showsDisplayType`: whether the page has tabs for customers who have enrolled and those who haven't. Without them the
 * filter must not leave out any.
 */
export function convertSearchFilter(
  value: CustomerFilterValue,
  showsDisplayType = true,
): ProjectCustomerFilter {
  const {projectId, customerItemType, deptId, category, todayRewardProbability} = value;
  const base = {projectId, customerItemType, departmentId: deptId};
  const extras = {
    todayRewardProbability,
    displayCustomerType: showsDisplayType ? value.displayCustomerType : undefined,
  };

  if (category === PROJECT_CATEGORY.INCENTIVE) {
    const [field, from] = oneName[customerItemType] ?? [];
    const name = field && from && {[field]: value[from]?.[0]?.name};
    return {...base, ...pickByNotEmptyValue({...extras, ...name})} as ProjectCustomerFilter;
  }

  const field = manyNames[customerItemType];
  const picked = field && value[field];
  return {
    ...base,
    ...(picked && {[field]: picked.map(({name}) => name)}),
    ...periodsOf(value.date),
    ...pickByNotEmptyValue({...extras, customerLevel: hasLevels(value) ? value.customerLevel : undefined}),
  } as ProjectCustomerFilter;
}

/** The days in which a salon's targets are measured. */
export type TargetPeriod = {readonly startTime: DateInput; readonly endTime: DateInput};

const DAYS_AFTER_SALON = 14;

/** The effect of a salon is counted in the days after it. */
export const daysAfterSalon = (end: DateInput): [Date, Date] => [
  addDays(toDate(end), 1),
  addDays(toDate(end), DAYS_AFTER_SALON),
];

/** The days that a project's page shows first. */
export function getDefaultFilterDate(
  {category, startDate, endDate}: Pick<ProjectDetailInfo, 'category' | 'startDate' | 'endDate'>,
  periods: readonly TargetPeriod[] = [],
): [start: string, end: string] {
  const today = new Date();
  const days = (): readonly [DateInput, DateInput] => {
    if (!endDate) return [addDays(today, -1), addDays(today, -1)];
    if (category !== PROJECT_CATEGORY.CULTIVATE) return [startDate || today, endDate];
    const [first] = periods;
    return first ? [first.startTime, first.endTime] : daysAfterSalon(endDate);
  };
  const [start, end] = days();
  return [writeDate(start), writeDate(end)];
}
