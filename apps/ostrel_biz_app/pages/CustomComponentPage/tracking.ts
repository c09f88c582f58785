import {collectOperation} from '@library/common/analytics';

const source = '自定义首页卡片';

const ofCard = (func_type: string, func_type_id: string) => (name: string) =>
  collectOperation({source, func_type, func_type_id, ext_info: name});

export const collectAddButtonPress = ofCard('添加卡片', 'FO0068001');
export const collectDelButtonPress = ofCard('删除卡片', 'FO0068002');
export const collectSortComponent = ofCard('卡片排序', 'FO0068003');
export const collectBackButtonPress = () =>
  collectOperation({source, func_type: '返回', func_type_id: 'FO0068004'});
export const collectRecoverButtonPress = () =>
  collectOperation({source, func_type: '恢复默认', func_type_id: 'FO0068005'});
