import type {Id} from '@library/core/id';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {createContext, useMemo, useState} from 'react';
import {consumeApi} from './api';
import type {ConsumeBaseInfo, Scope} from './model';

const nothing: readonly never[] = [];

/** For all that a list consists of. */
export const DimensionAnalysisContext = createContext<Scope>({
  isLeader: false,
  business_line: nothing,
  industryTree: nothing,
  currentTime: 0,
});

/** When a list asks for what is spent today, and how it asks anew. It does so by itself once another day has begun. */
export function useCurrentTime(): [currentTime: number, refresh: () => void] {
  const [currentTime, setCurrentTime] = useState(Date.now);
  const refresh = () => setCurrentTime(() => Date.now());
  if (currentTime < useToday().getTime()) refresh();
  return [currentTime, refresh];
}

/** The scope of a list: without an id nothing can be asked for. */
export function useScope(
  {isLeader, industryTree}: ConsumeBaseInfo,
  {dept_id, sales_id}: {dept_id?: Id; sales_id?: Id},
  currentTime: number,
): Scope {
  const {data: business_line} = useRequest<readonly string[]>({
    request: async () =>
      (await consumeApi.getBusinessLine({dept_id, sales_id, query_type: 1})).data?.business_line,
    defaultData: nothing,
    trigger: [dept_id, sales_id],
    skip: dept_id === undefined && sales_id === undefined,
    // Nobody is told that they didn't come, but a column is missing without them.
    retryOn: currentTime,
  });
  return useMemo(
    () => ({dept_id, sales_id, isLeader, business_line, industryTree, currentTime}),
    [dept_id, sales_id, isLeader, business_line, industryTree, currentTime],
  );
}
