import {API_HOST_PPE_SWITCH} from '@library/common/config';
import {userInstance} from '@library/common/session';
import {writeDate} from '@library/shared/dates';
import {appEvents} from '@library/shared/analytics';
import type {EntityType} from './api';
import {titles} from './titles';

function userFields() {
  const user = userInstance.getInfo();
  return {
    user_id: user.employeeId,
    user_name: user.employeeName,
    user_country: user.country,
    user_city: user.city,
    user_department: user.departmentName,
    user_sequence: user.sequence,
    user_sub_sequence: user.subSequence,
    operator_id: user.fakeId,
  };
}

const {reporters} = appEvents({
  appId: 4520,
  appName: 'kq_fe_cdp',
  isDev: API_HOST_PPE_SWITCH,
  event: 'mobile_func_operation',
  common: userFields,
  header: userFields,
});

export const events = reporters({
  tabShown: (type: EntityType, keyword: string) => ({
    page: `综搜-${titles[type]}`,
    func_type: `${titles[type]}Tab点击`,
    ext_info: JSON.stringify({id: keyword}),
    enterTime: writeDate(new Date(), 'YYYY-MM-DD HH:mm:ss'),
    entrance: 'Pellumo',
  }),
  detailOpened: (type: EntityType, id: string, keyword: string) => ({
    page: `综搜-${titles[type]}`,
    func_type: '打开详情',
    ext_info: JSON.stringify({id, type: titles[type], keyword}),
    entrance: 'Pellumo',
  }),
});
