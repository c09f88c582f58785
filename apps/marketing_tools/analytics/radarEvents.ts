import type {Id} from '@library/core/id';
import {toolkitCollector} from './collector';

export const CLICK_CONTACT_CUSTOMER = '点击联系客户';
export const CLICK_WECHAT = '点击发微信';
export const CLICK_MESSAGE = '点击发短信';
export const CLICK_PHONE_CALL = '点击拨打电话';
export const CLICK_BUSINESS = '点击置为商机';

/** The names of the radar's pages in analytics. */
export const RADAR = '雷达页';
export const CLUE_LIST = '线索列表页';
export const CLUE_DETAIL = '线索详情页';
export const CUSTOMER_INFO = '编辑客户资料页';

const press = (source_page: string, func_type: string) => (clueId: Id) => ({
  source_page,
  func_type,
  ext_info: {clueId},
});

const saving = (func_type: string) => (clueId: Id, changedFields: readonly string[]) => ({
  source_page: CUSTOMER_INFO,
  func_type,
  ext_info: {clueId, changedFields},
});

/**
 * Events about contacting visitors and making customers of them. They never contain what is written about a visitor.
 */
export const radarEvents = toolkitCollector.reporters({
  collectPress: (source: string, kind: string, clueId: Id) => press(source, kind)(clueId),
  collectCombineBusiness: (source: string, clueId: Id) => press(source, '合并商机')(clueId),
  collectMergeBusiness: (source: string, clueId: Id) => press(source, '创建商机')(clueId),
  collectSaveCustomerCompanyName: press(CUSTOMER_INFO, '填写公司名称'),
  collectSaveCustomerInfoSuccess: saving('保存客户资料成功'),
  collectSaveCustomerInfoFail: saving('保存客户资料失败'),
});
