import {getCurrentPageId} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {appEvents} from '@library/shared/analytics';

/** The library's events. Lent cards report them, too, before any page of the library has been opened. */
export const learningCollector = appEvents({
  appId: 3247,
  appName: 'marketing_service',
  isDev: false,
  common: () => ({current_page_id: getCurrentPageId()}),
  header: () => {
    const {employeeId, employeeName} = userInstance.getInfo();
    return {userId: employeeId, userName: employeeName};
  },
});
