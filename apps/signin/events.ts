import {userInstance} from '@library/common/session';
import {appEvents} from '@library/shared/analytics';

const {collect} = appEvents({
  appId: 6502,
  appName: 'local_life_innovation_app',
  header() {
    const user = userInstance.getInfo();
    return {
      user_id: user.employeeId,
      user_name: user.employeeName,
      user_city: user.city,
      user_department: user.departmentName,
      user_sequence: user.sequence,
      user_sub_sequence: user.subSequence,
    };
  },
});

export const collectFeedback = (pageName: string) =>
  collect('operation', {page_name: pageName, type: '反馈中心'});
