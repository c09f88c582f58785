import {appStorage} from '@library/common/session';
import {useEffect, useEffectEvent} from 'react';
import {useCommonContext} from '../../../app/CommonContext';
import {usePlanningContext} from '../../../app/PlanningContext';
import type {DeptState} from '../../../hooks/kaHooks';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../projects/model/customerFilter';

const getDeptCacheKey = (employeeId: number | string) => `project_detail_dept_cache_${employeeId}`;

type DeptCacheOptions = {
  filterValue: CustomerFilterValue;
  setFilterValue: SetCustomerFilter;
  depts: DeptState;
  /** Lets salespeople, who have only one department, choose like all others. */
  skipFrontLineJudge?: boolean;
};

/** Begins with the department that the user chose last, or else with the first one that he may see. */
export function useDeptCache({
  filterValue: {deptId},
  setFilterValue,
  depts: {deptTree, deptDict},
  skipFrontLineJudge = false,
}: DeptCacheOptions) {
  const {isFrontLineSale} = usePlanningContext();
  const {userInfo, userPhase} = useCommonContext();
  const employeeId = userInfo?.auth_employee.employee_id;
  const key = employeeId && (skipFrontLineJudge || !isFrontLineSale) ? getDeptCacheKey(employeeId) : '';

  const isReady = userPhase !== 'loading' && deptTree.length > 0;
  const choose = useEffectEvent(async (from: string) => {
    const stored = from && (await appStorage.getItem(from).catch(() => null));
    const {value} = (stored && deptDict[Number(stored)]) || (deptTree[0] ?? {});
    if (!value) return;
    setFilterValue(previous => ({...previous, deptId: previous.deptId ?? Number(value)}));
  });
  useEffect(() => {
    if (isReady) void choose(key);
  }, [isReady, key]);

  // Not for a new key: a department chosen before the user was known must not replace his own.
  const keep = useEffectEvent((id: number) => {
    if (key) appStorage.setItem(key, String(id)).catch(() => {});
  });
  useEffect(() => {
    if (deptId !== undefined) keep(deptId);
  }, [deptId]);
}
