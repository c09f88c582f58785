import {appStorage} from '@library/common/session';
import {useContext, useEffect, useMemo, useState} from 'react';
import type {ConsumeType} from './api';
import {
  cacheKeyOf,
  type ColumnLists,
  configOf,
  type ConsumeColumnConfig,
  defaultConfig,
  getIndicatorKeyList,
  readConfig,
} from './columnConfig';
import {getColumn, isOffered, type NameActions} from './columns';
import {DimensionAnalysisContext} from './scope';

const none: ColumnLists = {showList: [], hideList: []};

/** The columns of a list in the scope around it: none until the user's choice has been read. */
export function useColumns(type: ConsumeType, actions: NameActions) {
  const {business_line} = useContext(DimensionAnalysisContext);
  const cacheKey = cacheKeyOf(type);
  const all = useMemo(() => getColumn(type, actions), [type, actions]);
  const [config, setConfig] = useState<ConsumeColumnConfig>();
  useEffect(() => {
    let isHere = true;
    void readConfig(cacheKey).then(stored => isHere && setConfig(stored ?? defaultConfig(all)));
    return () => {
      isHere = false;
    };
  }, [all, cacheKey]);

  const lists = useMemo(
    () =>
      config
        ? getIndicatorKeyList(
            all.filter(({key}) => isOffered(key, type, business_line)),
            config,
          )
        : none,
    [all, config, type, business_line],
  );
  return {
    ...lists,
    cacheKey,
    change(chosen: ColumnLists) {
      if (!config) return;
      const next = configOf(chosen);
      setConfig(next);
      // If the choice can't be stored, it holds for the open list only.
      appStorage.setItem(cacheKey, JSON.stringify(next)).catch(() => {});
    },
    reset: () => setConfig(defaultConfig(all)),
  };
}
