import type {ComponentType} from 'react';
import {useEffect, useEffectEvent, useState} from 'react';
import {OstrelEmbedManager} from './embedManager';
import {isLoaded, onLoaded} from './registry';

/** What apps lend, by the code of each component. */
export type ComponentMap = Readonly<Record<string, ComponentType<any>>>;

/** The components that these apps lend to a page. One that can't be loaded leaves its own out. */
export async function asyncLoadComponent(appKeys: readonly string[], page: string): Promise<ComponentMap> {
  // Side by side: a slow lender holds up none of the others.
  const lists = await Promise.all(
    appKeys.map(appKey =>
      OstrelEmbedManager.getPageComponents(page, appKey, appKey).catch(error => {
        console.log(appKey, 'asyncLoadComponent error', (error as Error)?.message);
        return [];
      }),
    ),
  );
  return Object.fromEntries(lists.flat().map(({componentCode, component}) => [componentCode, component]));
}

/** The same for a screen: empty at first. The apps are those that were asked for first. */
export function useAsyncLoadComponent(appKeys: readonly string[], page: string): ComponentMap {
  const [components, setComponents] = useState<ComponentMap>({});
  const load = useEffectEvent(() => asyncLoadComponent(appKeys, page));
  const isComplete = useEffectEvent(() => appKeys.every(isLoaded));
  useEffect(() => {
    let isHere = true;
    let isLacking = false;
    const show = async () => {
      const loaded = await load();
      if (!isHere) return;
      isLacking = !isComplete();
      setComponents(loaded);
    };
    void show();
    // What could not be loaded for this place may come for another.
    const stop = onLoaded(() => void (isLacking && isComplete() && show()));
    return () => {
      isHere = false;
      stop();
    };
  }, []);
  return components;
}
