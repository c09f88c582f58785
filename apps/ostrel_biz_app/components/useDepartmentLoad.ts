import {useInnerNet} from '@library/common/innerNet';
import {watch} from '@library/core/store';
import {useEffect} from 'react';
import {store} from '../store';
import {loadDepartments} from '../store/loadDepartments';

function retry() {
  if (store.getState().DepartmentPicker.isProvisional) void loadDepartments();
}

/**
 * The departments are there as soon as they can be reached: only the company's own network has them. After a failure
 * the next tick asks again.
 */
export function useDepartmentLoad() {
  const {isInnerNet, isChinaNode} = useInnerNet();
  const isReachable = isInnerNet && isChinaNode;
  useEffect(() => {
    if (!isReachable) return undefined;
    void loadDepartments();
    return watch(store, ({DataBoard}) => [DataBoard.refreshTag.consumeBoard], retry);
  }, [isReachable]);
}
