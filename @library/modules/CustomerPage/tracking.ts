import {collectOperation} from '@library/common/analytics';

const operate = (source: string) => (func_type: string, func_type_id: string, ext_info?: object) =>
  collectOperation({source, func_type, func_type_id, ...(ext_info && {ext_info})});

const onList = operate('客户列表页面');
const onSearch = operate('客户搜索页面');

export const collectCustomerListTabSwitch = (customer_type: string) =>
  onList('维度切换', 'FO0001001', {customer_type});
export const collectCustomerListSearchClick = () => onList('点击搜索', 'FO0085002');
export const collectCustomerListAddClick = () => onList('添加客户', 'FO0085003');
export const collectCustomerSearchDoSearch = (customer_type: string, text: string) =>
  onSearch('搜索客户', 'FO0086001', {customer_type, text});
export const collectCustomerSearchTabSwitch = (customer_type: string) =>
  onSearch('维度切换', 'FO0086002', {customer_type});
