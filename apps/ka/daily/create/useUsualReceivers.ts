import {useRequest} from '@library/shared/data';
import {useUserType} from '../../hooks/useUserType';
import {dailyReportApi} from '../api';
import {readReceivers} from '../model/receivers';
import type {DailyReportReceivers} from '../model/types';

/** Who gets the user's reports when he chooses nobody else. */
export function useUsualReceivers(reportDate: string) {
  const {employeeId} = useUserType();
  return useRequest<DailyReportReceivers | undefined>({
    request: async () => readReceivers((await dailyReportApi.getDefaultReceiverConfig({})).data ?? {}),
    defaultData: undefined,
    trigger: [employeeId, reportDate],
  });
}
