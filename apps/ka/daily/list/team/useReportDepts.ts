import {call} from '@library/shared/http';
import {convertDeptTree} from '../../../hooks/deptTree';
import {useDeptTree} from '../../../hooks/useDept';
import {dailyGateway} from '../../api';

async function loadReportDepts() {
  const items = (await call(dailyGateway.getDailyDeptTree))?.items;
  if (!items) throw new Error('No departments');
  return convertDeptTree(items);
}

/** The departments whose reports the user may see. */
export const useReportDepts = () => useDeptTree(loadReportDepts);
