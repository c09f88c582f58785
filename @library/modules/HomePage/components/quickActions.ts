import {ostrelAppComponentCode} from '@library/common/constants/homePage';
import {pageInstance} from '@library/common/session';
import type {PopupItem} from '@library/components';

export type QuickAction = PopupItem & {appKey: string; routeName: string; params?: () => object};

/** The module of the home page whose cards the settings page can change: the first one in the layout. */
export const getHomePageConfigurableViewModuleId = () =>
  pageInstance
    .getHomePageLayout()
    .componentList.find(
      ({appKey, code}) => appKey === 'ostrel_app' && code === ostrelAppComponentCode.configurableView,
    )?.props?.['moduleId'];

export const popupConfigNew: Readonly<Record<string, QuickAction>> = {
  scan: {text: '扫一扫', icon: {name: 'scan'}, appKey: 'ostrel_app', routeName: 'OstrelScan'},
  customerReport: {text: '客户报备', icon: {name: 'client-single'}, appKey: 'crm', routeName: 'CustomerAdd'},
  opportunityCreate: {
    text: '商机报备',
    icon: {name: 'opportunity'},
    appKey: 'local_life',
    routeName: 'OpportunityCreate',
  },
  message: {
    text: '消息通知',
    icon: {name: 'message-circle'},
    appKey: 'ostrel_app',
    routeName: 'MessagePageNew',
  },
  customHomeCard: {
    text: '卡片配置',
    icon: {name: 'un-order'},
    appKey: 'ostrel_biz_app',
    routeName: 'CustomComponentPage',
    params: () => ({moduleId: getHomePageConfigurableViewModuleId()}),
  },
};
