import {appStorage} from '@library/common/session';
import {useEffect, useEffectEvent} from 'react';
import {useCommonContext} from '../../../app/CommonContext';
import {usePlanningContext} from '../../../app/PlanningContext';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../projects/model/customerFilter';

const getDeptCacheKey = (employeeId: number | string) => `project_detail_dept_cache_${employeeId}`;

type DeptCacheOptions = {
  filterValue: CustomerFilterValue;
  setFilterValue: SetCustomerFilter;
  /** Lets salespeople, who have only one department, choose like all others. */
  skipFrontLineJudge?: boolean;
};

/** Begins with the department that the user chose last. */
export function useDeptCache({
  filterValue: {deptId},
  setFilterValue,
  skipFrontLineJudge = false,
}: DeptCacheOptions) {
  const {isFrontLineSale} = usePlanningContext();
  const employeeId = useCommonContext().userInfo?.auth_employee.employee_id;
  const key = employeeId && (skipFrontLineJudge || !isFrontLineSale) ? getDeptCacheKey(employeeId) : '';

  const restore = useEffectEvent(async (from: string) => {
    const stored = Number(await appStorage.getItem(from).catch(() => null));
    if (stored) setFilterValue(previous => ({...previous, deptId: previous.deptId ?? stored}));
  });
  useEffect(() => {
    if (key) void restore(key);
  }, [key]);

  // Not for a new key: a department chosen before the user was known must not replace his own.
  const keep = useEffectEvent((id: number) => {
    if (key) appStorage.setItem(key, String(id)).catch(() => {});
  });
  useEffect(() => {
    if (deptId !== undefined) keep(deptId);
  }, [deptId]);
}
