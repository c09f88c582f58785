import {fetchCaller} from '@library/common/http';
import {GET_COMPONENT_LIST} from '@library/common/http/paths';
import {asyncLoadComponent, type ComponentMap, isLoaded, PageRouteEnum} from '@library/core/embedManager';
import type {Id} from '@library/core/id';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useState} from 'react';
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

const isLayoutOf = (moduleId: Id, layout: ConfigurableViewConfig | null): layout is ConfigurableViewConfig =>
  String(layout?.id) === String(moduleId) && Array.isArray(layout?.components);
const appsOf = ({components}: ConfigurableViewConfig) => [...new Set(components.map(({appKey}) => appKey))];
const loadFor = (apps: readonly string[]) => asyncLoadComponent(apps, PageRouteEnum.HomePage);

type Shown = {
  /** Of which layout: the same once more changes nothing. */
  readonly source?: string;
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
  const [shown, setShown] = useState<Shown>({componentMap: {}, lacksCards: false});
  /** The layout that arrives last is shown, whether it was kept or is new. */
  const [arrivals] = useState(latest);
  const [retries, setRetries] = useState(0);
  const key = ConfigurableViewCache.getKey(moduleId, scope);
  const wanted = `${key} ${retries}`;
  /** What was wanted when there was nothing more to wait for. */
  const [settled, setSettled] = useState('');

  const fetchLayout = useEffectEvent(() =>
    fetchCaller.get<ConfigurableViewConfig>(GET_COMPONENT_LIST, {params: {moduleId, ...scope}}),
  );

  /** Shows a layout with its cards, unless another one arrives while those are loaded. */
  const show = useEffectEvent(async (layout: ConfigurableViewConfig) => {
    const isNewest = arrivals.start();
    const source = JSON.stringify([key, layout]);
    // A card whose app could not be loaded gets another chance.
    if (source !== shown.source || shown.lacksCards) {
      const apps = appsOf(layout);
      const lent = await loadFor(apps);
      if (!isNewest()) return;
      const config = onConfigUpdate?.(layout, lent) ?? layout;
      const otherApps = appsOf(config).filter(app => !apps.includes(app));
      const more = await loadFor(otherApps);
      if (!isNewest()) return;
      setShown(({componentMap}) => ({
        source,
        config,
        componentMap: {...componentMap, ...lent, ...more},
        lacksCards: ![...apps, ...otherApps].every(isLoaded),
      }));
    }
    // Together with the cards: those that come while all still loads would ask for their figures twice.
    setSettled(wanted);
  });

  useEffect(() => {
    const requests = latest();
    let timer: ReturnType<typeof setTimeout>;
    /** The user has arranged the cards anew and hasn't seen it yet. */
    let isChanged = false;

    async function showKept() {
      const isLatest = requests.start();
      const layout = await ConfigurableViewCache.get(key);
      if (!isLatest()) return;
      const isKept = isLayoutOf(moduleId, layout);
      // With nothing to show meanwhile nobody waits for others who might ask, too.
      ask(isKept ? GATHERING : 0);
      if (isKept) await show(layout);
    }

    async function showNew() {
      const isLatest = requests.start();
      const isAwaited = isChanged;
      isChanged = false;
      try {
        const layout = await fetchLayout().catch(error => {
          if (!isAwaited || !isLatest()) throw error;
          return fetchLayout();
        });
        if (isLatest() && isLayoutOf(moduleId, layout)) {
          ConfigurableViewCache.save(key, layout).catch(() => {});
          await show(layout);
        }
      } catch (error) {
        console.log('ConfigurableView fetchConfig', error);
      }
      if (isLatest()) setSettled(wanted);
    }

    function ask(after: number) {
      clearTimeout(timer);
      timer = setTimeout(() => void showNew(), after);
    }

    showKept().catch(error => console.log('ConfigurableView', error));
    const subscriptions = [
      DeviceEventEmitter.addListener(EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG, changed => {
        // From a link the id comes as a text.
        if (String(changed) !== String(moduleId)) return;
        isChanged = true;
        ask(GATHERING);
      }),
      AppState.addEventListener('change', next => void (next === 'active' && ask(GATHERING))),
    ];
    return () => {
      clearTimeout(timer);
      requests.cancel();
      arrivals.cancel();
      subscriptions.forEach(subscription => subscription.remove());
    };
  }, [key, moduleId, wanted, arrivals]);

  // While the page fetches its layout, the cards can't know whose figures they will show.
  const loading = moduleLoading || settled !== wanted;
  const {config, componentMap, lacksCards} = shown;
  return {loading, config, componentMap, lacksCards, retry: () => setRetries(count => count + 1)};
}
