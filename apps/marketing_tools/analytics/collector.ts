import {userInstance} from '@library/common/session';
import {appEvents} from '@library/shared/analytics';

/** The toolkit's events. Lent components report them, too, before any page of the toolkit has been opened. */
export const toolkitCollector = appEvents({
  appId: 3247,
  appName: 'sale_toolkits_app',
  isDev: false,
  header: () => {
    const {employeeId, employeeName} = userInstance.getInfo();
    return {userId: employeeId, userName: employeeName};
  },
});
