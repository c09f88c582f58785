import type {ComponentType} from 'react';
import {useEffect, useEffectEvent, useState} from 'react';
import {tryUntilThere} from '../tryUntilThere';
import {OstrelEmbedManager} from './embedManager';
import {isLoaded, onLoaded} from './registry';

/** Lent components by their codes. */
export type ComponentMap = Readonly<Record<string, ComponentType<any>>>;

/** Loads the components that the apps lend to a page. If an app can't be loaded, only its components are missing. */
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

/**
 * The components that the apps lend to a page, each as soon as it can be loaded. Later changes of `appKeys` have no
 * effect.
 */
export function useAsyncLoadComponent(appKeys: readonly string[], page: string): ComponentMap {
  const [components, setComponents] = useState<ComponentMap>({});
  const load = useEffectEvent(() => asyncLoadComponent(appKeys, page));
  const isComplete = useEffectEvent(() => appKeys.every(isLoaded));
  useEffect(() => {
    let isLacking = false;
    const show = async () => {
      setComponents(await load());
      isLacking = !isComplete();
      return !isLacking;
    };
    const end = tryUntilThere(show, {startsNow: true});
    // An app that couldn't be loaded here may be loaded sooner by another page.
    const stop = onLoaded(() => void (isLacking && isComplete() && show()));
    return () => {
      end();
      stop();
    };
  }, []);
  return components;
}
