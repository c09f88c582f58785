import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {createContext, useContext, useEffect} from 'react';
import type {Endpoint} from '../../api';

type Answer<Data> = {data: Data; time: Date};

/**
 * Changes when the user confirms a department, even the same once more, and makes the cards load the newest figures.
 */
export const ChoiceContext = createContext(0);

/** The loads of a card that have failed: one press tries all of them again. */
export const FailedLoadsContext = createContext<Set<() => Promise<void>> | undefined>(undefined);

/**
 * Loads the content of a card. `data` belong to these fields and to today: while other ones are loading, or if that
 * fails, there are none. If only a repeat fails, the former answer stays, with its time, unless it was refused. While
 * `fields` are `undefined`, nothing is loaded. An answer without data is taken for one whose fields are all missing.
 */
export function useCardRequest<Fields extends object, Data>(
  api: Endpoint<Fields, Data>,
  fields: Fields | undefined,
) {
  const today = useToday();
  const {data, isCurrent, loading, state, reload} = useRequest<Answer<Data> | undefined>({
    request: async signal => {
      if (!fields) return undefined;
      const answer = await api(fields, {signal});
      return {data: answer ?? ({} as Data), time: new Date()};
    },
    defaultData: undefined,
    trigger: [fields, today],
    skip: !fields,
    refresh: useContext(ChoiceContext),
    keepData: true,
  });
  const {hasFailed} = state;
  const answer = isCurrent && !hasFailed ? data : undefined;
  const failedLoads = useContext(FailedLoadsContext);
  useEffect(() => {
    if (!hasFailed || !failedLoads) return undefined;
    failedLoads.add(reload);
    return () => void failedLoads.delete(reload);
  }, [hasFailed, failedLoads, reload]);
  return {
    loading: loading || !fields,
    data: answer?.data,
    /** The time of the last answer, which stays while another one is loading. */
    time: data?.time,
    hasFailed,
    /** When `data` came, if loading them again has failed. */
    oldSince: answer && state.oldSince,
    /** Loads this again, and all that has failed on the card. With `isSilent` the figures stay meanwhile. */
    reload: async (how?: {isSilent: boolean}) => {
      failedLoads?.forEach(load => load !== reload && void load());
      await reload(how);
    },
  };
}
