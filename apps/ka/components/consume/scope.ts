import type {Id} from '@library/core/id';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {createContext, useMemo, useState} from 'react';
import {consumeApi} from './api';
import type {ConsumeBaseInfo, Scope} from './model';

const nothing: readonly never[] = [];

/** The scope that all parts of a list share. */
export const DimensionAnalysisContext = createContext<Scope>({
  isLeader: false,
  business_line: nothing,
  industryTree: nothing,
  currentTime: 0,
});

/**
 * The time for which a list asks what is spent today, and `refresh`, which asks anew. Another day does so by itself.
 */
export function useCurrentTime(): [currentTime: number, refresh: () => void] {
  const [currentTime, setCurrentTime] = useState(Date.now);
  const refresh = () => setCurrentTime(() => Date.now());
  if (currentTime < useToday().getTime()) refresh();
  return [currentTime, refresh];
}

/** The scope of a list, which loads nothing as long as it has no id. */
export function useScope(
  {isLeader, industryTree}: ConsumeBaseInfo,
  {dept_id, sales_id}: {dept_id?: Id; sales_id?: Id},
  currentTime: number,
): Scope {
  const {data: business_line} = useRequest<readonly string[]>({
    request: async () =>
      (await call(consumeApi.getBusinessLine, {dept_id, sales_id, query_type: 1}))?.business_line,
    defaultData: nothing,
    trigger: [dept_id, sales_id],
    skip: dept_id === undefined && sales_id === undefined,
    // A failure shows no message, but without the business lines a column is missing: each refresh asks for them again.
    refresh: currentTime,
  });
  return useMemo(
    () => ({dept_id, sales_id, isLeader, business_line, industryTree, currentTime}),
    [dept_id, sales_id, isLeader, business_line, industryTree, currentTime],
  );
}
