import {fetchCaller} from '@library/common/http';
import {GET_COMPONENT_LIST} from '@library/common/http/paths';
import {asyncLoadComponent, type ComponentMap, isLoaded, PageRouteEnum} from '@library/core/embedManager';
import type {Id} from '@library/core/id';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {AppState, DeviceEventEmitter} from 'react-native';
import {ConfigurableViewCache} from './cache';
import type {AreaScope, ConfigurableViewConfig} from './types';

export const EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG = 'OSTREL_EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG';

/** Several reasons to ask again that come together send one request. */
const GATHERING = 1000;

export type OnConfigUpdate = (
  config: ConfigurableViewConfig,
  components: ComponentMap,
) => ConfigurableViewConfig | undefined;

export type AreaProps = {
  moduleId: Id;
  scope: AreaScope;
  moduleLoading: boolean;
  onConfigUpdate?: OnConfigUpdate;
};

export type AreaState = {
  readonly loading: boolean;
  /** The record in use. */
  readonly config?: ConfigurableViewConfig;
  readonly componentMap: ComponentMap;
};

const appsOf = ({components}: ConfigurableViewConfig) => [...new Set(components.map(({appKey}) => appKey))];
const loadFor = (apps: readonly string[]) => asyncLoadComponent(apps, PageRouteEnum.HomePage);

type Inner = {
  /** The area and scope for which nothing more is waited for. */
  readonly settled: string;
  readonly config?: ConfigurableViewConfig;
  readonly componentMap: ComponentMap;
  /** An app that lends some of the cards could not be loaded. */
  readonly lacksCards: boolean;
};

/** The area's cards: those of the last time at once, then what the back end says now. */
export function useAreaConfig({
  moduleId,
  scope,
  moduleLoading,
  onConfigUpdate,
}: AreaProps): AreaState & {lacksCards: boolean; retry: () => void} {
  const [{settled, config, componentMap, lacksCards}, setState] = useState<Inner>({
    settled: '',
    componentMap: {},
    lacksCards: false,
  });
  const [loads, setLoads] = useState(latest);
  const accepted = useRef('');
  /** The user has arranged the cards anew and hasn't seen it yet. */
  const isChanged = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const key = ConfigurableViewCache.getKey(moduleId, scope);

  const isForArea = (record: ConfigurableViewConfig | undefined) =>
    String(record?.id) === String(moduleId) && Array.isArray(record?.components);

  /** `isCurrent` turns false as soon as something newer is there: another scope, or a fresher record. */
  const accept = useEffectEvent(async (record: ConfigurableViewConfig, isCurrent: () => boolean) => {
    const text = JSON.stringify([key, record]);
    // A card whose app could not be loaded gets another chance.
    const isComplete = config?.components.every(({code}) => Object.hasOwn(componentMap, code));
    if (!isForArea(record) || (isComplete && text === accepted.current)) return;
    const apps = appsOf(record);
    const lent = await loadFor(apps);
    if (!isCurrent()) return;
    const used = onConfigUpdate?.(record, lent) ?? record;
    const more = await loadFor(appsOf(used).filter(app => !apps.includes(app)));
    if (!isCurrent()) return;
    accepted.current = text;
    // At once, as cards that come while all still loads would ask for their figures twice.
    setState(old => ({
      settled: key,
      config: used,
      componentMap: {...old.componentMap, ...lent, ...more},
      lacksCards: !apps.every(isLoaded),
    }));
  });

  const fetchConfig = useEffectEvent(async (isLatest: () => boolean) => {
    const askForCards = () =>
      fetchCaller.get<ConfigurableViewConfig>(GET_COMPONENT_LIST, {params: {moduleId, ...scope}});
    const isAwaited = isChanged.current;
    isChanged.current = false;
    try {
      const record = await askForCards().catch(error => {
        if (!isAwaited || !isLatest()) throw error;
        return askForCards();
      });
      if (!isLatest()) return;
      if (isForArea(record)) ConfigurableViewCache.save(key, record).catch(() => {});
      await accept(record, isLatest);
    } catch (error) {
      console.log('ConfigurableView fetchConfig', error);
    } finally {
      if (isLatest()) setState(old => ({...old, settled: key}));
    }
  });

  const ask = useEffectEvent((after: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void fetchConfig(loads.start()), after);
  });

  const showCached = useEffectEvent(async (cached: ConfigurableViewConfig | null, isHere: () => boolean) => {
    // Nothing to show meanwhile: nobody waits for others who might ask, too.
    if (!cached) return ask(0);
    const before = accepted.current;
    await accept(cached, () => isHere() && accepted.current === before);
    if (isHere()) setState(old => ({...old, settled: key}));
  });

  useEffect(() => {
    let isHere = true;
    const start = async () => {
      const cached = await ConfigurableViewCache.get(key);
      if (isHere) await showCached(cached, () => isHere);
    };
    ask(GATHERING);
    start().catch(error => console.log('ConfigurableView', error));
    return () => {
      isHere = false;
      clearTimeout(timer.current);
      loads.cancel();
    };
  }, [key, loads]);

  useEffect(() => {
    const subscriptions = [
      DeviceEventEmitter.addListener(
        EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG,
        // From a link the id comes as a text.
        changed => {
          if (String(changed) !== String(moduleId)) return;
          isChanged.current = true;
          ask(GATHERING);
        },
      ),
      AppState.addEventListener('change', next => void (next === 'active' && ask(GATHERING))),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [moduleId]);

  const retry = () => {
    setState(old => ({...old, settled: ''}));
    // Begins as if the area had just been opened.
    setLoads(latest());
  };
  // While the page fetches its layout, the cards can't know whose figures they will show.
  return {loading: moduleLoading || settled !== key, config, componentMap, lacksCards, retry};
}
