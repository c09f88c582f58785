import {operation} from '@library/common/analytics';

const PAGE = '客户明细页';

const company = (companyName: string) => ({companyName});

export const collectScopeBizPress = operation(PAGE, '所属行业、经营范围点击', 'FO0063901', company);
export const collectPressClientReport = operation(PAGE, '立刻报备该客户', 'FO0063902', company);
export const collectEnterMyClient = operation(
  PAGE,
  '查看我的客户详情',
  'FO0063903',
  (customerId: number | string) => ({customerId}),
);
export const collectCopy = operation(
  PAGE,
  '复制公司名和客户ID',
  'FO0063904',
  (customerId: number | string, companyName: string) => ({customerId, companyName}),
);
