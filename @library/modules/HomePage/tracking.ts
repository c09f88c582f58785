import {collectOperation, VeskCollector} from '@library/common/analytics';

const operate = (source: string, func_type: string, func_type_id: string, ext_info?: unknown) =>
  collectOperation({source, func_type, func_type_id, ...(ext_info !== undefined && {ext_info})});

export const collectSearchInputPress = () => operate('首页', '点击搜索', 'FO0001901');
export const collectMessageNoticeClick = () => operate('首页', '点击消息通知', 'FO0001902');
export const collectPlusBtnPress = () => operate('首页', '点击加号', 'FO0001903');
export const collectPlusItemPress = (text: string) => operate('首页', '点击加号菜单', 'FO0001904', {text});

const allTools = '全部功能页面';
const itemList = (list: readonly object[]) => ({itemList: JSON.stringify(list)});
export const collectClickManageBtn = () => operate(allTools, '点击管理按钮', 'FO0071001');
export const collectAddCommonToolsItem = (list: readonly object[]) =>
  operate(allTools, '增加常用功能', 'FO0071002', itemList(list));
export const collectDeleteCommonToolsItem = (list: readonly object[]) =>
  operate(allTools, '删除常用功能', 'FO0071003', itemList(list));
export const collectSortCommonToolsItem = (list: readonly object[]) =>
  operate(allTools, '常用排序功能排序', 'FO0071004', itemList(list));
export const collectSave = () => operate(allTools, '保存编辑内容', 'FO0071005');
export const collectAbandon = () => operate(allTools, '取消编辑内容', 'FO0071006');
export const collectBackToHomePage = () => operate(allTools, '返回首页', 'FO0071007');

/** The button on the page of the global search that shows more results of one app. Nothing uses this yet. */
export const collectPressShowMore = ({order = 1, name = ''} = {}) =>
  VeskCollector.collectEvent('func_operation', {
    params: {
      source: '综合搜索页-全部',
      func_type: '点击查看更多按钮',
      ext_info: `对应的子应用排列顺序: ${order}; 子应用名称: ${name}`,
    },
  });
