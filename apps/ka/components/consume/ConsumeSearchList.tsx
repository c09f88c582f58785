import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import type {ConsumeType} from './api';
import {useConsumeBaseInfo} from './baseInfo';
import {ConsumeDataList} from './ConsumeDataList';
import {initialValue, type SharedStore} from './model';
import {DimensionAnalysisContext, useCurrentTime, useScope} from './scope';

type ConsumeSearchListProps = SharedStore & {
  type: ConsumeType;
  /** The latest search text, whichever tab was open. */
  keyword: string;
  /** Counts the searches, so that the same word can be searched for once more. */
  searches?: number;
  isActive: boolean;
};

/** Finds companies or groups by their names. A leader searches the first of his departments. */
export function ConsumeSearchList({
  type,
  keyword,
  searches = 0,
  isActive,
  store,
  updateStore,
}: ConsumeSearchListProps) {
  const base = useConsumeBaseInfo({store, updateStore});
  const {isLeader, departmentData, authEmployee} = base;
  const [currentTime] = useCurrentTime();
  const owner = isLeader ? {dept_id: departmentData[0]?.value} : {sales_id: authEmployee?.employee_id};
  const scope = useScope(base, owner, currentTime);

  // An empty search leaves the rows of the former one.
  const [filters, setFilters] = useState(initialValue);
  const [repeated, setRepeated] = useState({searches, times: 0});
  if (isActive && keyword !== '' && (keyword !== filters.keyword || searches !== repeated.searches)) {
    setRepeated({searches, times: repeated.times + (keyword === filters.keyword ? 1 : 0)});
    setFilters({...filters, keyword});
  }
  if (filters.keyword === undefined) return null;
  return (
    <DimensionAnalysisContext value={scope}>
      <LoadState {...base.state} failedText="获取数据失败" retryText="刷新">
        <ConsumeDataList key={repeated.times} type={type} filterParams={filters} />
      </LoadState>
    </DimensionAnalysisContext>
  );
}
