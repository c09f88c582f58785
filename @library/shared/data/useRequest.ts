import {byItself} from '@library/core/byItself';
import {latest} from '@library/core/latest';
import {isRefusal} from '@library/core/refusal';
import {
  type DependencyList,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {useFailedLoad} from 'vantel';
import {sameContent} from 'vantel/inner';
import {useDeepCompareMemo, useDeepEffect} from './deep';

export type RequestOptions<Data> = {
  /** Its signal calls the request off once nobody waits for it. */
  request: (signal: AbortSignal) => Promise<Data | null | undefined | void>;
  /** What there is before the first answer, and after a failure unless the answer before it is still one to the question. */
  defaultData: Data;
  /** What is asked for: when it says something else, that is loaded. */
  trigger: DependencyList;
  /** Another value asks once more for the same, without a loading state: if that fails, all stays as it was. */
  refresh?: unknown;
  /** Now there is nothing to ask for: all stays as it is. */
  skip?: boolean | undefined;
  /** What is there stays while something else is loaded, and where that gives nothing. Not for figures: they have a scope. */
  keepData?: boolean;
  /** Another value, but for `false`, asks again for what has failed, without a loading state: say, that a part is open. */
  retryOn?: unknown;
  /** Isn't told again of what `refresh` and `retryOn` have tried once more in vain. */
  onError?: ((error: unknown) => void) | undefined;
};

export type Requested<Data> = {
  loading: boolean;
  /** Always what was asked for last, or the default. */
  data: Data;
  /** Whether `data` answers what is asked for now: what `keepData` keeps may have answered another question. */
  isCurrent: boolean;
  /** Why there is no newer answer; nothing while it is loading. */
  error: unknown;
  /** Asks for the same once more: as the page does for a retry, or silently, with all that is there on screen. */
  reload: (how?: {isSilent?: boolean}) => Promise<void>;
  /** The same for `<LoadState {...state}>`: a silent load that fails takes nothing away. */
  state: {isLoading: boolean; hasFailed: boolean; onRetry: () => void};
};

type State<Data> = {
  data: Data;
  /** What `data` has answered. */
  of?: DependencyList | undefined;
  error?: unknown;
  /** Though asking once more has failed, `data` still stands: the user hadn't asked for that. */
  hasHeld?: boolean;
  isReloading?: boolean;
  /** What was asked for last, whether it gave anything or not. */
  answers?: DependencyList | undefined;
};

type Load = {
  /** Not because the user wants it now. */
  isByItself?: boolean;
  isSilent?: boolean;
  /** Whether `onError` hears of a failure. */
  isTold?: boolean;
};

/** Loads what a page or card shows. The newest load counts, and every load ends. */
export function useRequest<Data>({
  request,
  defaultData,
  trigger,
  refresh,
  skip = false,
  keepData = false,
  retryOn,
  onError,
}: RequestOptions<Data>): Requested<Data> {
  const asked = useDeepCompareMemo(trigger);
  const [state, setState] = useState<State<Data>>({data: defaultData});
  const [loads] = useState(latest);
  const running = useRef<AbortController>(undefined);
  const stop = useCallback(() => {
    loads.cancel();
    running.current?.abort();
  }, [loads]);
  useEffect(() => stop, [stop]);

  const without = ({data, of}: State<Data>) => (keepData ? {data, of} : {data: defaultData});
  async function load({isByItself = false, isSilent = isByItself, isTold = !isByItself}: Load = {}) {
    stop();
    if (skip) return;
    const isLatest = loads.start();
    const own = (running.current = new AbortController());
    try {
      const ask = () => request(own.signal);
      const answer = await (isByItself ? byItself(ask) : ask());
      if (!isLatest()) return;
      const found = answer === null || answer === undefined ? undefined : {data: answer as Data, of: asked};
      setState(kept => ({...(found ?? without(kept)), answers: asked}));
    } catch (error) {
      if (!isLatest()) return;
      setState(kept => {
        const hasHeld = isSilent && !isRefusal(error) && !!kept.of && sameContent(kept.of, asked);
        const {data, of} = kept;
        const left = hasHeld ? {data, of, hasHeld} : without(kept);
        return {...left, error: error ?? new Error('No reason given'), answers: asked};
      });
      if (isTold) onError?.(error);
    } finally {
      if (running.current === own) running.current = undefined;
    }
  }
  const loadedFor = useRef<DependencyList>(undefined);
  useDeepEffect(() => {
    const isByItself = loadedFor.current === asked;
    if (!skip) loadedFor.current = asked;
    void load({isByItself, isTold: !isByItself || state.error === undefined});
  }, [skip, refresh, asked]);

  const newest = useRef(load);
  useLayoutEffect(() => {
    newest.current = load;
  });
  const reload = useCallback(async ({isSilent = false} = {}) => {
    if (!isSilent) setState(({error: _former, ...kept}) => ({...kept, isReloading: true}));
    await newest.current({isSilent});
  }, []);

  const isAnswered = skip ? !!state.answers : state.answers === asked;
  const loading = !isAnswered || (!skip && !!state.isReloading);
  const error = isAnswered ? state.error : undefined;
  const retry = useEffectEvent(() => {
    if (error !== undefined) void newest.current({isByItself: true});
  });
  useEffect(() => {
    if (retryOn !== false) retry();
  }, [retryOn]);
  // What shows the failure may have begun already.
  const retryOnce = () => void (running.current ?? newest.current({isByItself: true}));
  useFailedLoad(error !== undefined && !isRefusal(error), retryOnce);
  return {
    loading,
    data: isAnswered || keepData ? state.data : defaultData,
    isCurrent: !!state.of && sameContent(state.of, asked),
    error,
    reload,
    state: {
      isLoading: loading,
      hasFailed: error !== undefined && !state.hasHeld,
      onRetry: () => void reload(),
    },
  };
}
