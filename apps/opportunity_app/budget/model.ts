/** The splits of a budget over its period. */
export const BudgetTypeEnum = {summary: '1', month: '2', day: '3', week: '4', none: ''} as const;
export type BudgetType = (typeof BudgetTypeEnum)[keyof typeof BudgetTypeEnum];

export const BudgetAdTypeEnum = {brand: '1', bidding: '2', none: ''} as const;
export type BudgetAdType = (typeof BudgetAdTypeEnum)[keyof typeof BudgetAdTypeEnum];

/** The amount of one period, in 万 within the app and in yuan for the back end. */
export type BudgetRow = {
  readonly budgetCycleId: string;
  readonly budgetType: BudgetType;
  readonly budgetAdType: BudgetAdType;
  /** In milliseconds; 0 until a period is chosen. */
  readonly startTime: number;
  readonly endTime: number;
  readonly estimatedAmount: number;
  /** The two parts of the amount. Only the mode of GMV and traffic has them. */
  readonly gmvAmount?: number;
  readonly trafficAmount?: number;
  /** The first day of the period, in rows that the app has made. */
  readonly key?: string;
};

/** The budget for a range of days, split into rows. */
export type BudgetCycle = {
  readonly id: string;
  /** From the earliest start to the latest end of its rows; empty in a new cycle. */
  readonly timeRange: readonly [] | readonly [start: Date, end: Date];
  readonly budgetType: BudgetType;
  readonly budgetAdType: BudgetAdType;
  readonly budgetList: readonly BudgetRow[];
};

/** The earliest start and the latest end of the rows. */
export function getSelectDateByBudgetList(
  rows: readonly BudgetRow[],
): readonly [] | readonly [start: number, end: number] {
  if (rows.length === 0) return [];
  return [Math.min(...rows.map(row => row.startTime)), Math.max(...rows.map(row => row.endTime))];
}

/** The rows grouped by cycle. Cycles stand in the order of their first rows. */
export function convertBudgetListToChunks(rows: readonly BudgetRow[]): BudgetCycle[] {
  const ids = [...new Set(rows.map(row => row.budgetCycleId))];
  return ids.map(id => {
    const budgetList = rows.filter(row => row.budgetCycleId === id);
    const {budgetType, budgetAdType} = budgetList[0] as BudgetRow;
    const [start, end] = getSelectDateByBudgetList(budgetList) as readonly [number, number];
    return {id, budgetType, budgetAdType, budgetList, timeRange: [new Date(start), new Date(end)]};
  });
}

export const convertChunksToBudgetList = (cycles: readonly BudgetCycle[]): BudgetRow[] =>
  cycles.flatMap(cycle => cycle.budgetList);

/** Whether the cycle has a period. Rows that were stored without one have 0 for both times. */
export const hasPeriod = ({timeRange: [start, end]}: Pick<BudgetCycle, 'timeRange'>): boolean =>
  Number(start ?? 0) > 0 && Number(end ?? 0) > 0;
