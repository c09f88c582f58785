import {asyncLoadComponent, type ComponentMap, isLoaded, PageRouteEnum} from '@library/core/microAppSurface';
import {preloadPage} from '@library/core/navigation';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {useDeepEffect} from '@library/shared/data';
import {useState} from 'react';

/** Apps that lend one list each. */
const lenders = ['cdp_native_app', 'strategy_app'];

/**
 * The lists that other apps lend to the search. They load while the user still types; one that is missing is tried again
 * by the search itself, and from then on until it is there.
 */
export function useLentTabs(isSearching: boolean): ComponentMap | undefined {
  const [lent, setLent] = useState<ComponentMap>();
  const isComplete = lent !== undefined && lenders.every(isLoaded);
  useDeepEffect(() => {
    if (isComplete) return undefined;
    const load = async () => {
      const lists = await asyncLoadComponent(lenders, PageRouteEnum.OstrelSearch);
      for (const list of Object.values(lists)) void preloadPage(list);
      setLent(lists);
      return lenders.every(isLoaded);
    };
    return tryUntilThere(load, {startsNow: true});
  }, [isSearching, isComplete]);
  return lent;
}
