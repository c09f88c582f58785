import {asyncLoadComponent, type ComponentMap, PageRouteEnum} from '@library/core/microAppSurface';
import {preloadPage} from '@library/core/navigation';
import {useEffect, useState} from 'react';

/** Apps that lend one list each. */
const lenders = ['cdp_native_app', 'strategy_app'];

/**
 * The lists that other apps lend to the search. They load while the user still types; if one is missing then, the
 * search itself asks once more.
 */
export function useLentTabs(isSearching: boolean): ComponentMap | undefined {
  const [lent, setLent] = useState<ComponentMap>();
  const isLoaded = lent !== undefined;
  const isMissing = isSearching && isLoaded && Object.keys(lent).length < lenders.length;
  useEffect(() => {
    if (isLoaded && !isMissing) return;
    let isHere = true;
    const load = async () => {
      let lists: ComponentMap = {};
      for (const app of lenders)
        lists = {...lists, ...(await asyncLoadComponent([app], PageRouteEnum.OstrelSearch))};
      for (const list of Object.values(lists)) void preloadPage(list);
      if (isHere) setLent(lists);
    };
    void load();
    return () => {
      isHere = false;
    };
  }, [isLoaded, isMissing]);
  return lent;
}
