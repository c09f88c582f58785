import {latest} from '@library/core/latest';
import {type DependencyList, useEffect, useState} from 'react';
import {useDeepCompareMemo, useDeepEffect} from './deep';

export type RequestOptions<Data> = {
  request: () => Promise<Data>;
  /** What there is before the first answer and after a failure. */
  defaultData: Data;
  /** What is asked for: when it says something else, that is loaded. */
  trigger: DependencyList;
  /** Another value asks once more for the same, without a loading state. */
  refresh?: unknown;
  /** Now there is nothing to ask for: all stays as it is. */
  skip?: boolean;
  onError?: (error: unknown) => void;
};

/** Loads what a card shows. The newest load counts, and every load ends. */
export function useRequest<Data>({
  request,
  defaultData,
  trigger,
  refresh,
  skip = false,
  onError,
}: RequestOptions<Data>): {loading: boolean; data: Data} {
  const asked = useDeepCompareMemo(trigger);
  const [state, setState] = useState<{data: Data; answers?: DependencyList}>({data: defaultData});
  const [loads] = useState(latest);
  useEffect(() => loads.cancel, [loads]);

  useDeepEffect(() => {
    const isLatest = loads.start();
    if (skip) return;
    const load = async () => {
      try {
        const data = await request();
        if (isLatest()) setState({data, answers: asked});
      } catch (error) {
        if (!isLatest()) return;
        setState({data: defaultData, answers: asked});
        onError?.(error);
      }
    };
    void load();
  }, [skip, refresh, asked]);
  return {data: state.data, loading: skip ? !state.answers : state.answers !== asked};
}
