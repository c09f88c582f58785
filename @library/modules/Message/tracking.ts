import {getCurrentPageId, VeskCollector} from '@library/common/analytics';
import {fetchCaller} from '@library/common/http';
import {IM_UPDATE_MESSAGE_CLICK_TIMES, IM_UPDATE_MESSAGE_SHOW_TIMES} from '@library/common/http/paths';

const CARD = 'zornImServiceMessageCard';
const LIST = '消息列表页';

const collect = (name: string, params: object) =>
  VeskCollector.collectEvent(name, {params: {...params, current_page_id: getCurrentPageId()}});

const operated = (source: string, func_type: string, func_type_id: string, ext_info: unknown = '') =>
  collect('func_operation', {source, func_type, func_type_id, ext_info});
const exposed = (ce_type: string, ce_type_id: string, ext_info: unknown = '') =>
  collect('content_exposure', {source: LIST, ce_type, ce_type_id, ext_info});

export const collectImPushClick = ({from = ''}: {from?: string} = {}) =>
  VeskCollector.collectEvent('push_click', {params: {from}});

/** Reports an event of a service account's card, which the back end also counts. */
const collectCard = (event: string, counter: string) => (msgId: string) => {
  VeskCollector.collectEvent(event, {params: {card_code: CARD, card_type: CARD, msgId}});
  fetchCaller.get(counter, {params: {msgId}, isUnasked: true}).catch(error => console.warn(event, error));
};
export const collectImCardShow = collectCard('im_card_show', IM_UPDATE_MESSAGE_SHOW_TIMES);
export const collectImCardClick = collectCard('im_card_click', IM_UPDATE_MESSAGE_CLICK_TIMES);

export const collectMessageItemShow = (name: string, clientId: string, fromType: string, text: string) =>
  exposed('消息对话框曝光', 'CE0004001', {name, clientId, fromType, text});
export const collectMessageItemClick = (name: string, clientId: string, fromType: string, text: string) =>
  operated('即时通讯消息列表页', '即时通讯消息-客户点击 ', 'FO0074001', {name, clientId, fromType, text});
export const collectSysMessageItemClick = (name: string, clientId: string, text: string) =>
  operated('系统消息列表', '系统消息-服务号点击', 'FO0004001', {name, clientId, text});

export const collectMessageTopToggle = (action: '置顶' | '取消置顶') =>
  operated(LIST, '消息置顶', 'FO0004002', action);
export const collectMessageDisturbToggle = (action: '免打扰开启' | '免打扰关闭') =>
  operated(LIST, '消息免打扰', 'FO0004003', action);
export const collectMessageAuthTipsClick = () => operated(LIST, '推送权限设置', 'FO0004004');
export const collectMessageAuthTipsExposure = () => exposed('推送权限设置提醒曝光', 'CE0004002');
