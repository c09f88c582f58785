import type {Id} from '@library/core/id';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useState} from 'react';
import type {PeriodName} from '../filters/periods';

/**
 * What a detail page shows of one row. Its figures are those of the chosen period, or none: never those of the period
 * before. Its name, its state and its amounts hold in any period, and stay.
 */
export function useAgencyRow<Row extends object>(
  id: Id | undefined,
  load: (period: PeriodName) => Promise<Row | undefined>,
) {
  const [{period, choices}, setChosen] = useState<{period: PeriodName; choices: number}>({
    period: 'TODAY',
    choices: 0,
  });
  const {
    data: figures,
    loading,
    state,
    reload,
  } = useRequest<Row | undefined>({
    request: async () => {
      const row = await load(period);
      if (!row) throw {message: '暂无数据'};
      return row;
    },
    defaultData: undefined,
    trigger: [period, useToday()],
    skip: !id,
    refresh: choices,
    onError: tellFailure,
  });
  const [known, setKnown] = useState<{loaded?: Row; row?: Row}>({});
  if (figures && figures !== known.loaded) setKnown({loaded: figures, row: figures});
  return {
    period,
    /** How often a period was chosen: what else the page shows of it loads anew with this. */
    choices,
    /** Loads also when it is the same. */
    choose: (next: PeriodName) => setChosen({period: next, choices: choices + 1}),
    figures,
    row: known.row,
    /** What a change has made of the row: it holds until the row is loaded again. */
    amend: (fields: Partial<Row>) => setKnown(({loaded, row}) => ({loaded, row: row && {...row, ...fields}})),
    loading,
    state,
    reload,
  };
}
