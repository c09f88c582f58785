import {getCurrentPageId, operation, VeskCollector} from '@library/common/analytics';

const exposure = (ce_type: string, more: object = {}) =>
  VeskCollector.collectEvent('content_exposure', {
    params: {source: '首页', ce_type, current_page_id: getCurrentPageId(), ...more},
  });

export const collectSendProductExposure = () => exposure('重点关注指标');
/** `duration` in seconds. */
export const collectSendProductTrendExposure = (duration: number) =>
  exposure('重点关注指标-指标趋势弹窗', {content_duration: duration});
export const collectSendProductItemClick = operation(
  '首页',
  '重点关注指标-点击产品名称',
  undefined,
  (product: string) => ({product}),
);
export const collectSendProductSelectTime = operation('首页', '重点关注指标-时间筛选');
