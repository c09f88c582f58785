import {type Choice, counted} from './options';

// How a visit was assigned, and what follows it. These stand ready: no page shows them yet.
export const DISPATCH_TYPE = counted('当日', '隔日', '自拓', '指派');
export const IS_FOLLOW = counted('当日回访', '隔日回访', '搜集反馈', '继续逼单', '跟进资质', '无');
export const OPP_PRODUCT_LINE: readonly Choice[] = [
  {label: '信息流', value: 0},
  {label: 'Drevo', value: 1},
];
