import {operation} from '@library/common/analytics';

export const collectSubmitAuthApplyBtnPress = operation(
  '提交申请',
  '在权限申请页点【提交申请】按钮',
  'FO0065001',
);
export const collectReSubmitBtnPress = operation(
  '重新提交',
  '在权限申请结果页点【重新提交】按钮',
  'FO0066001',
);
// The blank belongs to the id, which reports know in this form.
export const collectBackToLoginBtnPress = operation(
  '返回登录',
  '在权限申请结果页点【返回登录】按钮',
  'FO0066002 ',
);
