import {asyncLoadComponent, type ComponentMap, PageRouteEnum} from '@library/core/microAppSurface';
import {useEffect, useState} from 'react';

/** The lists that other apps lend to the search, once they are wanted. */
export function useLentTabs(isWanted: boolean): ComponentMap | undefined {
  const [lent, setLent] = useState<ComponentMap>();
  const isMissing = isWanted && !lent;
  useEffect(() => {
    if (!isMissing) return;
    let isHere = true;
    const load = async () => {
      const customers = await asyncLoadComponent(['cdp_native_app'], PageRouteEnum.OstrelSearch);
      const strategies = await asyncLoadComponent(['strategy_app'], PageRouteEnum.OstrelSearch);
      if (isHere) setLent({...customers, ...strategies});
    };
    void load();
    return () => {
      isHere = false;
    };
  }, [isMissing]);
  return lent;
}
