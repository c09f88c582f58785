import {operation} from '@library/common/analytics';

const PAGE = '自定义首页卡片';

const named = (name: string) => ({name});

export const collectAddButtonPress = operation(PAGE, '添加卡片', 'FO0068001', named);
export const collectDelButtonPress = operation(PAGE, '删除卡片', 'FO0068002', named);
export const collectSortComponent = operation(PAGE, '卡片排序', 'FO0068003', named);
export const collectBackButtonPress = operation(PAGE, '返回', 'FO0068004');
export const collectRecoverButtonPress = operation(PAGE, '恢复默认', 'FO0068005');
