import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {createContext, useContext, useEffect} from 'react';
import type {Endpoint} from '../../api';

type Answer<Data> = {data: Data; time: Date};

/** Whoever confirms the same department once more wants its newest figures: a new number asks for them. */
export const ChoiceContext = createContext(0);

/** The loads of a card that have failed: one press tries all of them again. */
export const FailedLoadsContext = createContext<Set<() => Promise<void>> | undefined>(undefined);

/**
 * Loads what a card shows. Its figures belong to what was asked for, and to the day from which its period counts: while
 * others are loading, and when that fails, there are none. When only a repeat fails, those that are there stay, with
 * their time. Without fields it waits: what to ask for isn't settled yet. An answer without any data is one whose fields
 * are all missing: the card is empty.
 */
export function useCardRequest<Fields extends object, Data>(
  api: Endpoint<Fields, Data>,
  fields: Fields | undefined,
) {
  const today = useToday();
  const {data, isCurrent, loading, error, reload} = useRequest<Answer<Data> | undefined>({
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
  const answer = isCurrent ? data : undefined;
  const hasFailed = error !== undefined && !answer;
  const failedLoads = useContext(FailedLoadsContext);
  useEffect(() => {
    if (!hasFailed || !failedLoads) return undefined;
    failedLoads.add(reload);
    return () => void failedLoads.delete(reload);
  }, [hasFailed, failedLoads, reload]);
  return {
    loading: loading || !fields,
    data: answer?.data,
    /** When the last answer came, also while another one is awaited. */
    time: data?.time,
    hasFailed,
    reload: () => new Set([reload, ...(failedLoads ?? [])]).forEach(load => void load()),
  };
}
