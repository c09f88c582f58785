import type {DayAmount} from '../../api/endpoints';

/** As lines of a chart take them. */
export const dayAmounts = (days: readonly DayAmount[] | null | undefined): ReadonlyMap<string, number> =>
  new Map(days?.map(({date, amount}) => [date, amount ?? 0]));
