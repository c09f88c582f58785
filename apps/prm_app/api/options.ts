import {type Option, isSameValue} from '@library/shared/pickers';

export const periods = [
  {value: 'THIS_MONTH', label: '本月', briefLabel: '本月'},
  {value: 'THIS_QUARTER', label: '本季度', briefLabel: '本季度'},
  {value: 'LAST_7_DAYS', label: '近7天', briefLabel: '7日'},
  {value: 'LAST_30_DAYS', label: '近30天', briefLabel: '30日'},
  {value: 'LAST_90_DAYS', label: '近90天', briefLabel: '90日'},
] as const satisfies readonly (Option<string> & {briefLabel: string})[];
export type DateDimension = (typeof periods)[number]['value'];

/** The periods that don't begin with a month. */
export const recentPeriods = periods.filter(({value}) => value.startsWith('LAST_'));

/** Filters by customers whom an agent runs himself. */
export const selfOperations = [
  {value: 0, label: '全部'},
  {value: 1, label: '自运营'},
  {value: 2, label: '非自运营'},
] as const satisfies readonly Option<number>[];
export type SelfOp = (typeof selfOperations)[number]['value'];

export type CostFilters = {dateDimension: DateDimension; selfOp: SelfOp};

/** A value from a link or an older version's storage: one of the options, or else the default. */
export const optionOr = <Value extends number | string>(
  options: readonly Option<Value>[],
  value: unknown,
  otherwise: Value,
): Value => options.find(option => isSameValue(option.value, value as Value))?.value ?? otherwise;

/** A period from a link or from storage; this month by default. */
export const readPeriod = ({dateDimension}: {dateDimension?: unknown}): {dateDimension: DateDimension} => ({
  dateDimension: optionOr<DateDimension>(periods, dateDimension, 'THIS_MONTH'),
});

/** A period from a link or from storage; the last seven days by default. */
export const readRecentPeriod = ({
  dateDimension,
}: {
  dateDimension?: unknown;
}): {dateDimension: DateDimension} => ({
  dateDimension: optionOr<DateDimension>(recentPeriods, dateDimension, 'LAST_7_DAYS'),
});

export const readCostFilters = (
  {dateDimension, selfOp}: {dateDimension?: unknown; selfOp?: unknown},
  defaults: CostFilters,
): CostFilters => ({
  dateDimension: optionOr<DateDimension>(periods, dateDimension, defaults.dateDimension),
  selfOp: optionOr<SelfOp>(selfOperations, selfOp, defaults.selfOp),
});

export const campaignTypes = [
  {value: 'ADVERTISING', label: '通投'},
  {value: 'SEARCH', label: '搜索'},
] as const satisfies readonly Option<string>[];
type CampaignType = (typeof campaignTypes)[number]['value'];

export type GoodsFilters = CostFilters & {campaignType: CampaignType};

export const readGoodsFilters = (given: Partial<Record<keyof GoodsFilters, unknown>>): GoodsFilters => ({
  ...readCostFilters(given, {dateDimension: 'THIS_MONTH', selfOp: 0}),
  campaignType: optionOr<CampaignType>(campaignTypes, given.campaignType, 'ADVERTISING'),
});

// These stand ready: no page offers them yet.
export const PRODUCT_PERFORMANCE_PRODUCT_CATEGORY_OPTIOS = [
  {value: 'TOTAL', label: '整体'},
  {value: 'ESHOP', label: 'Merrin'},
  {value: 'SEARCH', label: '搜索'},
  {value: 'BID', label: '竞价'},
] as const satisfies readonly Option<string>[];
export type PerformanceCategory = (typeof PRODUCT_PERFORMANCE_PRODUCT_CATEGORY_OPTIOS)[number]['value'];
export const SELF_OPERATION_BIZ_TYPE_OPTIONS = [
  {value: 'ALL', label: '全部'},
  {value: 'SELF_OPERATION', label: '自运营'},
  {value: 'INCREASE_QUANTITY', label: '走量'},
  {value: 'DECREASE_QUANTITY', label: '收量'},
] as const satisfies readonly Option<string>[];
