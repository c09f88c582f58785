import {operation} from '@library/common/analytics';

export const collectPerformancePredict2Opportunity = operation('首页-业绩进度', '跳转商机列表');
export const collectPerformancePredict2SendType = operation(
  '首页-业绩进度',
  '跳转投放形式',
  undefined,
  (part: 'brand' | 'corrib') => ({part}),
);
