import type {Id} from '@library/core/id';
import {useHourOfReturn, useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useState} from 'react';
import type {PeriodName} from '../filters/periods';

/**
 * The data of a detail page. `figures` belong to the chosen period and are empty until it is loaded; `row` keeps the
 * name, state and amounts, which hold in any period.
 */
export function useAgencyRow<Row extends object>(
  id: Id | undefined,
  load: (period: PeriodName) => Promise<Row | undefined>,
  /** Another value loads the same figures again. */
  changes = 0,
) {
  const [{period, choices}, setChosen] = useState<{period: PeriodName; choices: number}>({
    period: 'TODAY',
    choices: 0,
  });
  const refresh = choices + changes + useHourOfReturn();
  const {
    data: figures,
    isLoading,
    state,
  } = useRequest<Row>({
    request: async () => {
      const row = await load(period);
      if (!row) throw {message: '暂无数据'};
      return row;
    },
    trigger: [period, useToday()],
    skip: !id,
    refresh,
    onError: tellFailure,
  });
  const [known, setKnown] = useState<{loaded?: Row; row?: Row}>({});
  if (figures && figures !== known.loaded) setKnown({loaded: figures, row: figures});
  return {
    period,
    /** Another value loads the figures again, and other parts of the page with them. */
    refresh,
    /** Loads even if the same period is chosen again. */
    choose: (next: PeriodName) => setChosen({period: next, choices: choices + 1}),
    figures,
    row: known.row,
    /** Applies a change that was saved; it holds until the row is loaded again. */
    amend: (fields: Partial<Row>) => setKnown(({loaded, row}) => ({loaded, row: row && {...row, ...fields}})),
    isLoading,
    state,
  };
}
