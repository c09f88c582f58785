import {useRequest} from '@library/shared/data';
import {type ReactNode, useMemo} from 'react';
import {AppContext, loadStartUp, nothing} from './startUp';

/** Around the pages, and around the list that the global search shows. */
export function StrategyAppProvider({children}: {children: ReactNode}) {
  const {data, loading, error, reload} = useRequest({
    request: loadStartUp,
    defaultData: nothing,
    trigger: [],
  });
  const value = useMemo(
    () => ({...data, loading, hasFailed: error !== undefined, reload: () => void reload()}),
    [data, loading, error, reload],
  );
  return <AppContext.Provider value={value}>{children}</AppContext.Provider>;
}
