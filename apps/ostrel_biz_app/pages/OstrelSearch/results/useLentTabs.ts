import {asyncLoadComponent, type ComponentMap, PageRouteEnum} from '@library/core/microAppSurface';
import {preloadPage} from '@library/core/navigation';
import {useEffect, useState} from 'react';

/** Each lends one list. */
const lenders = ['cdp_native_app', 'strategy_app'];

/**
 * The lists that other apps lend to the search. They come while the user still types; what didn't come then is asked for
 * once more with his search.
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
