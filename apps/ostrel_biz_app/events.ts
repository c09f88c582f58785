import {getPageId, operation, VeskCollector} from '@library/common/analytics';
import type {SaleUserInfo} from '@library/shared/services/sales';

/** Sent on the event bus for each action of the user, which counts as another view of the home page. */
export const TRIGGER_PV = 'TRIGGER_PV';

/** Names the home page itself: some of these events come when the user is already on another page. */
const exposure = (func_type: string, ext_info: object = {}) =>
  VeskCollector.collectEvent('content_exposure', {
    params: {source: '首页', func_type, current_page_id: getPageId('ostrel_app', 'HomePage'), ext_info},
  });

export const collectHomePagePvByTime = () => exposure('首页浏览');
export const collectHomePagePvByOpt = () => exposure('首页操作浏览');
/** `duration` in seconds. */
export const collectHomePageExposure = (info: {duration: number}) => exposure('首页曝光时长', info);

export const collectHomePageClickChangeDepartment = operation(
  '首页',
  '切换部门',
  undefined,
  (label: string) => ({label}),
);
export const collectEmptySaleInfo = operation(
  '首页',
  '销售信息为空',
  undefined,
  (saleInfo: SaleUserInfo | undefined) => ({saleInfo}),
);
export const collectHomePageConsumeDetailPress = operation('首页', '查看实时消耗详情');
export const collectNavigateAchievementDetail = operation('首页-业绩进度', '跳转详情');
