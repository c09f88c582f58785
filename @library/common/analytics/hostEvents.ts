/*
 * Builds the functions with which screens report what the user does. operationsOf binds a pair of
 * functions to a collector: operation fixes the source, kind and id of an action and gives back a
 * function, whose call passes through collectOperation to the collector. The constants are made
 * once, when the module loads, for the host's own collector. The sign-in, link and footer events
 * go to that collector directly and so carry no current_page_id.
 */
import {OstrelAppName} from '../constants/identity';
import {VeskCollector} from './hostCollector';
import type {AnalyticsCollector} from './collector';
import {getCurrentPageId} from './pageTracking';

type Fields = Readonly<Record<string, unknown>>;

type Operation = {source: string; func_type: string; func_type_id?: string; ext_info?: unknown};

/**
 * Other collectors can get the same pair. The page id is read at the moment of the report, not
 * when the function is made, and comes from the shared page tracking whichever collector is given.
 */
export function operationsOf(collector: AnalyticsCollector) {
  /** Reports an action of the user on a page. */
  const collectOperation = (what: Operation) =>
    collector.collectEvent('func_operation', {params: {...what, current_page_id: getCurrentPageId()}});

  /** Makes the function that reports one kind of action. `details` turns the caller's arguments into further fields. */
  const operation =
    <Args extends readonly unknown[] = []>(
      source: string,
      func_type: string,
      func_type_id?: string,
      details?: (...args: Args) => Fields,
    ) =>
    (...args: Args) =>
      collectOperation({source, func_type, func_type_id, ext_info: details?.(...args) ?? {}});

  return {collectOperation, operation};
}

export const {collectOperation, operation} = operationsOf(VeskCollector);

/**
 * Serves as details: the argument of the finished function becomes ext_info, so a call with 'x'
 * reports {name: 'x'}.
 */
const named = (name: string) => ({name});
const link = (url: string, title: string) => ({url, title});

export const collectLoginApp = (result: {
  login_type: 'tirrel' | 'sso';
  return_status: 'success' | 'failure';
}) => VeskCollector.collectEvent('login_app', {params: result});

/** Reports that a link has opened a page, with the link's parameters. */
export const collectAppLinkOpen = (url: string, info: Fields = {}) =>
  VeskCollector.collectEvent('schema', {params: {url, from: info['from'], ext_info: info}});

export const collectFooterSwitch = (appKey: string, routeName: string) =>
  VeskCollector.collectEvent('func_operation', {
    params: {source: 'Zorn首页-footers', func_type: '首页footer切换', ext_info: {appKey, routeName}},
  });

// The last three digits of numbers that the company hasn't given out begin at 901.

// Signing in
export const collectClickTirrel = operation('登录页', '点击Tirrel登录', 'FO0006901');
/**
 * Without details the function declares no parameters, ignores whatever a press handler passes to
 * it, and reports an empty ext_info.
 */
export const collectClickSSO = operation('登录页', '点击SSO登录', 'FO0006902');
export const collectClickChannel = operation('登录页', '点击渠道登录', 'FO0006903');
/**
 * Ticking and unticking share one id and differ in ext_info: a call with false reports {agreed:
 * false}.
 */
export const collectLawsAgreeRadio = operation('登录页', '勾选用户协议', 'FO0006904', (agreed: boolean) => ({
  agreed,
}));
export const collectPrivacyLawPress = operation('登录页', '查看隐私政策', 'FO0006905');
export const collectServiceLawPress = operation('登录页', '查看用户协议', 'FO0006906');
export const collectClickSSOLogin = operation(
  'SSO 登录页',
  '点击登录',
  'FO0007901',
  (from: {source_page: string}) => from,
);
export const collectApplyAuthBtnPress = operation('缺省页', '点击申请权限', 'FO0010901');

// My page, settings and the information about the app
export const collectMyPageMarketingServicePress = operation('我的页面', '点击营销服务', 'FO0005901', named);
/**
 * The services share one id; the name tells them apart.
 */
export const collectMyPageBottomEntriesPress = operation('我的页面', '点击底部入口', 'FO0005902', named);
export const collectMyPageMyCasesPress = operation('我的页面', '点击我的案例', 'FO0005903');
export const collectMyPageMyCustomerPress = operation('我的页面', '点击我的客户', 'FO0005904');
export const collectAboutAppUserLawPress = operation('关于Pellumo', '查看用户协议', 'FO0054901');
export const collectAboutAppPrivacyLawPress = operation('关于Pellumo', '查看隐私政策', 'FO0054902');
export const collectAboutAppSDKPress = operation('关于Pellumo', '查看第三方SDK列表', 'FO0054903');
export const collectAboutAppAuthorityPress = operation('关于Pellumo', '查看权限说明', 'FO0054904');
/**
 * The source is the page that holds the button, not the page that it opens.
 */
export const collectAboutAppBtnPress = operation('设置页', '点击关于Pellumo', 'FO0052901');
export const collectLogoutAppBtnPress = operation('设置页', '点击退出登录', 'FO0052902');

// Home page
export const collectCommonToolsItemPress = operation(
  '首页',
  '点击常用工具',
  'FO0001905',
  (name: string, appKey: string = OstrelAppName) => ({name, appKey}),
);

// Scanner
export const collectScanPageFlashClick = operation('扫一扫', '点击手电筒', 'FO0056901', (isOn: unknown) => ({
  isOn,
}));
export const collectScanPagePhotoClick = operation('扫一扫', '点击相册', 'FO0056902');
/**
 * codeType may be undefined; JSON then leaves the field out of what is sent.
 */
export const collectScanResult = operation(
  '扫一扫',
  '扫码结果',
  'FO0056903',
  (text: string, businessType: unknown, codeType: string | undefined, description: string) => ({
    text,
    businessType,
    codeType,
    description,
  }),
);

// Pages of two micro-apps
export const collectSearchDetailPFCompany = operation('通用搜索页', '点击公司', 'FO0055911');
export const collectSearchDetailPFPOI = operation('通用搜索页', '点击门店', 'FO0055912');
export const collectSearchDetailPFUID = operation('通用搜索页', '点击账户', 'FO0055913');
/**
 * The ids continue the FO0001 series of the home page's tools, so a new number has to be compared
 * with both groups.
 */
export const collectChannelWorkBoardItemPress = operation('渠道工作台', '点击待办', 'FO0001906', link);
export const collectChannelWorkBoardDetailItemPress = operation('渠道工作台', '点击明细', 'FO0001907', link);
/**
 * Takes no link, so unlike its two neighbours above it reports an empty ext_info.
 */
export const collectChannelWorkBoardGroupDetailPress = operation('渠道工作台', '查看分组明细', 'FO0001908');
export const collectChannelHomepageDataBoardDetailPress = operation(
  '渠道首页数据看板',
  '查看详情',
  'FO0001909',
  link,
);
