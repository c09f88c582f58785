import {useInnerNet} from '@library/common/innerNet';
import {useEffect} from 'react';
import {loadDepartments} from '../store/loadDepartments';

/** The departments are there as soon as they can be reached: only the company's own network has them. */
export function useDepartmentLoad() {
  const {isInnerNet, isChinaNode} = useInnerNet();
  useEffect(() => {
    if (isInnerNet && isChinaNode) void loadDepartments();
  }, [isInnerNet, isChinaNode]);
}
