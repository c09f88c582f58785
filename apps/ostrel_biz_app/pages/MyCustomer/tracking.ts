import {operation} from '@library/common/analytics';

export const collectCustomerPress = operation(
  '我的关注客户页面',
  '查看客户详情',
  'FO0067001',
  (customerId: number | string, customerName = '') => ({customerId, customerName}),
);
