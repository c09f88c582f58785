import type {ComponentType} from 'react';
import {useCallback, useEffect, useState} from 'react';
import {useFailedLoad} from 'vantel';
import {useEmitterState} from '../store';
import {OstrelEmbedManager} from './embedManager';
import {type EmbedRegistration, isLoaded, loadedKeys$, registrationsOf} from './registry';

/** Lent components by their codes. */
export type ComponentMap = Readonly<Record<string, ComponentType<any>>>;

const byCode = (lent: readonly EmbedRegistration[]): ComponentMap =>
  Object.fromEntries(lent.map(({componentCode, component}) => [componentCode, component]));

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
  return byCode(lists.flat());
}

/**
 * The components that the apps lend to a page, those of each app as soon as it is loaded. An app that can't be loaded is
 * tried again when the network is back. Another array of `appKeys` loads anew.
 */
export function useAsyncLoadComponent(appKeys: readonly string[], page: string) {
  useEmitterState(loadedKeys$);
  /** The apps that have been asked for, whether or not they could be loaded. */
  const [tried, setTried] = useState<readonly string[]>([]);
  const load = useCallback(() => {
    const note = (before: readonly string[]) =>
      appKeys.every(appKey => before.includes(appKey)) ? before : [...before, ...appKeys];
    void asyncLoadComponent(appKeys, page).then(() => setTried(note));
  }, [appKeys, page]);
  useEffect(load, [load]);
  const missing = appKeys.filter(appKey => !isLoaded(appKey));
  useFailedLoad(missing.length > 0, load);
  const components = byCode(appKeys.filter(isLoaded).flatMap(appKey => registrationsOf(appKey, page)));
  return {components, isLoading: missing.some(appKey => !tried.includes(appKey))};
}
