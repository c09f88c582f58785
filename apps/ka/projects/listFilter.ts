import type {SystemEnumItem} from '@library/shared/enums';
import {addDays, isoDay} from 'vantel/inner';
import type {settings} from '../settings';
import {getCascaderEnumChildList} from '../text/enums';
import {getCurr2MonthDate, getNext2MonthDate} from '../text/periods';
import {isValidValue} from '../text/values';
import {PROJECT_CATEGORY, PROJECT_STATUS_VAL} from './constants';
import type {ProjectListFilter} from './record';

type Code = number | string;
export type Chip = {readonly label: string; readonly value: Code};

/** Project states have the back end's codes, the other chips codes of their own. */
export const QUICK_FILTER_KEY = {FOCUS: 10, DOING: 1, PARTICIPATE: 11, DONE: 2, TARGET: 1000} as const;

const focus = {label: '我关注的', value: QUICK_FILTER_KEY.FOCUS};
const doing = {label: '进行中', value: QUICK_FILTER_KEY.DOING};
const participate = {label: '我参与的', value: QUICK_FILTER_KEY.PARTICIPATE};
const done = {label: ' 已结束', value: QUICK_FILTER_KEY.DONE};
const target = {label: '目标追踪期', value: QUICK_FILTER_KEY.TARGET};

export const QUICK_FILTER: readonly Chip[] = [focus, doing, participate, done, target];
export const QUICK_FILTER_SPECIAL: readonly Chip[] = [doing];
export const QUICK_FILTER_INCENTIVE: readonly Chip[] = [doing, done];

/** The tabs of the cultivation list. */
export const TAB_KEY = {WANG_KE: 'WANG_KE', INDUSTRY_SHALONG: 'INDUSTRY_SHALONG'} as const;
export type TabKey = keyof typeof TAB_KEY;

type DayWindow = readonly [start: string, end: string];
/** `windowOf` is called with each request, as a page may stay open over midnight. */
type WindowOption = Chip & {readonly windowOf: (today: Date) => DayWindow};

const fromToday =
  (start: number, end: number): WindowOption['windowOf'] =>
  today => [isoDay(addDays(today, start)), isoDay(addDays(today, end))];

export const LANDING_DATE: readonly WindowOption[] = [
  {value: 1, label: '未来7天', windowOf: fromToday(1, 8)},
  {value: 2, label: '未来15天', windowOf: fromToday(1, 16)},
  {value: 3, label: '未来1个月', windowOf: fromToday(1, 31)},
  {value: 4, label: '过去7天', windowOf: fromToday(-8, -1)},
  {value: 5, label: '过去15天', windowOf: fromToday(-16, -1)},
  {value: 6, label: '过去1个月', windowOf: fromToday(-31, -1)},
];

export const CATEGORY_PERIOD: readonly WindowOption[] = [
  {value: 1, label: '本双月', windowOf: today => getCurr2MonthDate(today)},
  {value: 2, label: '下双月', windowOf: today => getNext2MonthDate(today)},
];

/**
 * The chosen filters, by the field of the request that they fill. `landingDate` and `projectPeriod` fill other fields.
 */
export type RestFilter = Pick<
  ProjectListFilter,
  'activityType' | 'customerCultivateLevelType' | 'customerType' | 'promotionStageList' | 'specialTag'
> & {landingDate?: Code; projectPeriod?: Code};

export type FilterFieldConfig = {
  readonly key: keyof RestFilter;
  readonly title: string;
  readonly multiple?: boolean;
  /** The number of choices in a row. */
  readonly cols?: number;
  readonly options?: readonly Chip[];
  /** In place of `options`: the name of a list of the planning system. */
  readonly enumType?: keyof typeof settings.enumTypes;
};

export const CULTIVATE_FILTER_CONFIG: readonly FilterFieldConfig[] = [
  {title: '活动类型', key: 'activityType', multiple: true, enumType: 'CULTIVATE_TYPE'},
  {title: '三刷层级', key: 'customerCultivateLevelType', multiple: true, enumType: 'VISIT_LEVEL'},
  {title: '客户类型', key: 'customerType', multiple: true, enumType: 'CUSTOMER_TYPE'},
  {title: '落地时间', key: 'landingDate', options: LANDING_DATE},
];
export const PRODUCT_PROMOTION_FILTER_CONFIG: readonly FilterFieldConfig[] = [
  {title: '推广阶段', key: 'promotionStageList', multiple: true, enumType: 'PROMOTION_STAGE'},
];
export const getStrategyFilterConfig = (
  specialTags: readonly SystemEnumItem[] | undefined,
): readonly FilterFieldConfig[] => [
  {
    title: '所属专项',
    key: 'specialTag',
    options: getCascaderEnumChildList(specialTags).map(({code, desc}) => ({value: code, label: desc})),
  },
  {title: '项目周期', key: 'projectPeriod', options: CATEGORY_PERIOD},
];

/** The number of values that aren't empty. */
export const countSet = (values: object): number => Object.values(values).filter(isValidValue).length;

export const getDefaultQuickFilter = (category: number): Code | undefined =>
  category === PROJECT_CATEGORY.CULTIVATE || category === PROJECT_CATEGORY.SPECIAL_PROJECT
    ? QUICK_FILTER_KEY.PARTICIPATE
    : undefined;

const states: readonly unknown[] = [QUICK_FILTER_KEY.DOING, QUICK_FILTER_KEY.DONE, QUICK_FILTER_KEY.TARGET];

const quickFields = (category: number, chosen: Code | undefined): ProjectListFilter =>
  category === PROJECT_CATEGORY.PRODUCT_PROMOTION
    ? {
        ...(chosen !== undefined && {priorityList: [chosen]}),
        showStatusList: [PROJECT_STATUS_VAL.DOING, PROJECT_STATUS_VAL.TARGET],
      }
    : {
        showStatusList: states.includes(chosen) ? [Number(chosen)] : [],
        markFlag: chosen === QUICK_FILTER_KEY.FOCUS,
        participationFlag: chosen === QUICK_FILTER_KEY.PARTICIPATE,
      };

type Chosen = {
  category: number;
  quickFilter?: Code | undefined;
  restFilter?: RestFilter | undefined;
  today?: Date;
};

/** The user's choice as a filter for the back end. */
export function convertListReqFilter({
  category,
  quickFilter,
  restFilter = {},
  today = new Date(),
}: Chosen): ProjectListFilter {
  const {landingDate, projectPeriod, ...fields} = restFilter;
  const chosen =
    CATEGORY_PERIOD.find(({value}) => value === projectPeriod) ??
    LANDING_DATE.find(({value}) => value === landingDate);
  const [endDateGte, startDateLte] = chosen?.windowOf(today) ?? [];
  return {
    category,
    ...fields,
    ...quickFields(category, quickFilter),
    ...(endDateGte && startDateLte && {endDateGte, startDateLte}),
  };
}
