import type {Day} from '../dates';

/** Projects that customers can sponsor. */
export type MerchantProject = {
  num: string;
  name: string;
  productLine: string;
  endDate: Day;
  status: 'MERCHING' | 'EXECUTING' | 'FINISHED';
};

const rows: readonly (readonly [name: string, productLine: string, endDate: Day, status?: 'FINISHED'])[] = [
  ['618大促会场招商', '电商节点', '2024-05-31'],
  ['夏日音乐节冠名', '内容营销', '2024-06-10'],
  ['美妆新品首发日', '电商节点', '2024-06-20'],
  ['达人探店季', '达人营销', '2024-06-30'],
  ['城市马拉松合作', '体育赛事', '2024-07-15'],
  ['暑期综艺联合赞助', '内容营销', '2024-07-31'],
  ['中秋礼盒专场', '电商节点', '2024-08-15'],
  ['汽车试驾直播周', '直播', '2024-08-31'],
  ['秋季车展特别报道', '内容营销', '2024-09-10'],
  ['美食纪录片植入', '内容营销', '2024-09-30'],
  ['双11预热会场', '电商节点', '2024-10-20'],
  ['春季踏青专题', '内容营销', '2024-04-30', 'FINISHED'],
];

export const merchantProjects: readonly MerchantProject[] = rows.map(
  ([name, productLine, endDate, status], at) => ({
    num: String(4_250_001 + at),
    name,
    productLine,
    endDate,
    status: status ?? (at % 3 === 2 ? 'EXECUTING' : 'MERCHING'),
  }),
);

export const findProject = (num: unknown) => merchantProjects.find(project => project.num === String(num));
