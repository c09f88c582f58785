import {fieldsOf, reducerMirror} from '@library/core/store';
import type {AccountDiagnoseResult, DiagnoseConclusion, PlanDiagnoseResult} from '../api/diagnosis';
import type {CostItem} from '../api/operations';

/** The kinds of trends: the consumption of each hour, added up, or as shares. */
export const ECostTrendType = {hour: 0, summary: 1, ratio: 2} as const;
export type CostTrendType = (typeof ECostTrendType)[keyof typeof ECostTrendType];

/** Today's consumption, in yuan. */
export type Consume = {
  readonly todayConsume?: number;
  readonly customerNum?: number;
  readonly hasRatio: boolean;
  /** The change against yesterday, in percent. */
  readonly consumeRatio: number;
  readonly cost_items?: readonly CostItem[];
  readonly totalCostDiff?: number;
  readonly business_tag?: string;
};

/** A cached diagnosis. */
export type DiagnoseCacheEntry<Result> = {
  readonly id: number | string;
  readonly name: string;
  readonly type: number;
  /** The time of its arrival, in milliseconds. */
  readonly updateTime: number;
  readonly data: Result;
};

/** Times in milliseconds: a card loads again when the one that it watches changes. */
export type RefreshTag = {
  readonly consumeBoard: number;
  readonly consumeChart: number;
  readonly achievement: number;
};

const startState = () => ({
  departmentLoaded: false,
  refreshTag: {
    consumeBoard: Date.now(),
    consumeChart: Date.now(),
    achievement: Date.now(),
  } as RefreshTag,
  consumeLoading: true,
  /** The last load has failed, so that the figures are empty, not 0. */
  consumeFailed: false,
  /** When the figures were loaded. */
  consumeTime: undefined as number | undefined,
  costTrendType: ECostTrendType.hour as CostTrendType,
  consume: {todayConsume: 0, customerNum: 0, hasRatio: false, consumeRatio: 0, cost_items: []} as Consume,
  chartVisible: false,
  diagnoseLoading: true,
  /** The last load has failed, so that the list of groups is empty without meaning anything. */
  diagnoseFailed: false,
  diagnoseConclusion: {group_list: []} as DiagnoseConclusion,
  diagnoseOfAccounts: [] as readonly DiagnoseCacheEntry<AccountDiagnoseResult>[],
  diagnoseOfPlans: [] as readonly DiagnoseCacheEntry<PlanDiagnoseResult>[],
});
export type DataBoardState = Readonly<ReturnType<typeof startState>>;
export const initialState: DataBoardState = startState();

const HOUR = 3_600_000;
const hourOf = (time: number) => Math.floor(time / HOUR);
const dayOf = (time: number) => new Date(time).toDateString();

/** The chart's time changes only in a new hour, and the performance's only on a new day. */
function renew({consumeChart, achievement}: RefreshTag): RefreshTag {
  const now = Date.now();
  return {
    consumeBoard: now,
    consumeChart: hourOf(now) === hourOf(consumeChart) ? consumeChart : now,
    achievement: dayOf(now) === dayOf(achievement) ? achievement : now,
  };
}

/** The day of the last tick. Consumption of the day before must never be shown as today's. */
export const todayOf = ({DataBoard}: {DataBoard: DataBoardState}) => dayOf(DataBoard.refreshTag.consumeBoard);

/** When the shown consumption was loaded. */
export const consumeTimeOf = ({DataBoard}: {DataBoard: DataBoardState}) =>
  DataBoard.consumeLoading ? undefined : DataBoard.consumeTime;

const field = fieldsOf<DataBoardState>();

export const {actions: dataBoardActions, reducer: dataBoardReducer} = reducerMirror(
  [
    'resetDataBoardState',
    'updateDepartmentLoaded',
    'updateRefreshTag',
    'updateConsumeLoading',
    'updateConsumeFailed',
    'updateConsumeTime',
    'updateCostTrendType',
    'updateConsume',
    'updateChartVisible',
    'updateDiagnoseLoading',
    'updateDiagnoseFailed',
    'updateDiagnoseConclusion',
    'updateDiagnoseOfAccounts',
    'updateDiagnoseOfPlans',
  ],
  'OSTREL_DATA_BOARD',
  types => ({
    [types.resetDataBoardState]: startState,
    [types.updateDepartmentLoaded]: field('departmentLoaded'),
    [types.updateRefreshTag]: (state: DataBoardState) => ({...state, refreshTag: renew(state.refreshTag)}),
    [types.updateConsumeLoading]: field('consumeLoading'),
    [types.updateConsumeFailed]: field('consumeFailed'),
    [types.updateConsumeTime]: field('consumeTime'),
    [types.updateCostTrendType]: field('costTrendType'),
    [types.updateConsume]: field('consume'),
    [types.updateChartVisible]: field('chartVisible'),
    [types.updateDiagnoseLoading]: field('diagnoseLoading'),
    [types.updateDiagnoseFailed]: field('diagnoseFailed'),
    [types.updateDiagnoseConclusion]: field('diagnoseConclusion'),
    [types.updateDiagnoseOfAccounts]: field('diagnoseOfAccounts'),
    [types.updateDiagnoseOfPlans]: field('diagnoseOfPlans'),
  }),
  initialState,
);
