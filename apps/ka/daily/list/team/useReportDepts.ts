import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {convertDeptTree, noDepts} from '../../../hooks/deptTree';
import {dailyGateway} from '../../api';

/** The departments whose reports the user may see. Unlike those of `DailyReportContext` they can be loaded again. */
export function useReportDepts(isWanted: boolean) {
  const {data, isLoading, error, reload} = useRequest({
    async request() {
      const items = (await call(dailyGateway.getDailyDeptTree))?.items;
      if (!items) throw new Error('No departments');
      return convertDeptTree(items);
    },
    defaultData: noDepts,
    trigger: [],
    skip: !isWanted,
  });
  return {...data, isLoading, hasFailed: error !== undefined, reload: () => void reload()};
}

export type ReportDepts = ReturnType<typeof useReportDepts>;
