import {formatMoneyRecord, formatRadioWithInfinity} from '../../kit/records';
import {RANK, RANK_TITLE, type RankingMode} from '../modes';
import {departmentCell, figureCell, salespersonCell, textCell} from './cells';
import {colOptions, type RankingColumn} from './colOptions';

/** Columns by their ids, in their first order. */
export type ColumnSet = Readonly<Record<string, RankingColumn>>;

/** The column with the row's name, which is always there and always first. */
const lead = (
  key: RankingColumn['key'],
  title: string,
  width: number,
  render?: RankingColumn['render'],
): RankingColumn => ({
  ...colOptions(true, false, false, undefined, 'left'),
  key,
  title,
  width,
  render,
});

/** Narrow enough for three figures beside a name on a phone. */
const narrow = {marginHorizontal: 0, paddingHorizontal: 8};
/** The arrow takes the place of the gap that other columns have. */
const withIcon = {...narrow, paddingLeft: 2};

const figure = (
  key: RankingColumn['key'],
  title: string,
  {format = formatMoneyRecord, hasIcon = false, defaultVisible = true} = {},
): RankingColumn => ({
  ...colOptions(defaultVisible, true, true, hasIcon ? withIcon : narrow),
  key,
  title,
  width: 80,
  format,
  hasIcon,
  render: figureCell({format, hasIcon}),
});

const costs: ColumnSet = {
  sell_cost: figure('sell_cost', '今日消耗'),
  cost_ratio: figure('cost_ratio', '较昨日', {format: formatRadioWithInfinity, hasIcon: true}),
  bid_cost: figure('bid_cost', '竞价消耗'),
};
const moreCosts: ColumnSet = {
  brand_cost: figure('brand_cost', '品牌消耗', {defaultVisible: false}),
  yesterday_cost: figure('yesterday_cost', '昨日同期', {defaultVisible: false}),
  cost_diff: figure('cost_diff', '消耗差值', {defaultVisible: false, hasIcon: true}),
};

export const teamDepCols: ColumnSet = {
  departmentName: lead('department_name', '部门', 94, departmentCell),
  ...costs,
  ...moreCosts,
};

export const teamSalesCols: ColumnSet = {
  saleName: lead('sale_name', '销售', 94, salespersonCell),
  ...costs,
  ...moreCosts,
};

const roomy = {marginHorizontal: 0, paddingHorizontal: 16};

const people: ColumnSet = {
  sales: {...colOptions(true, false, true, roomy, 'left'), key: 'sales', title: '销售', width: 140},
  sub_name: {
    ...colOptions(false, false),
    key: 'sub_name',
    title: '品牌事业部',
    width: 100,
    render: textCell,
  },
};

export const CustomerCols: ColumnSet = {
  name: lead('name', '客户', 124),
  ...costs,
  ...people,
  ...moreCosts,
};

export const cusCompanyCols: ColumnSet = {
  name: lead('name', '公司', 124),
  [RANK]: {
    ...colOptions(),
    key: RANK,
    title: RANK_TITLE,
    width: 92,
    render: figureCell({}),
  },
  ...costs,
  ...people,
  ...moreCosts,
};

export const columnSets: Readonly<Record<RankingMode, ColumnSet>> = {
  department: teamDepCols,
  sales: teamSalesCols,
  company: cusCompanyCols,
  customer: CustomerCols,
};

/** Ids of the columns that can be chosen: the visible ones in their order, and the hidden ones. */
export type Indicators = {readonly visible: readonly string[]; readonly hide: readonly string[]};

/** The columns that are visible before the user chooses. */
export function getIndicatorKey(mode: RankingMode): Indicators {
  const selectable = Object.entries(columnSets[mode]).filter(([, column]) => column.selectable);
  const idsOf = (isVisible: boolean) =>
    selectable.filter(([, column]) => column.defaultVisible === isVisible).map(([id]) => id);
  return {visible: idsOf(true), hide: idsOf(false)};
}
