import {
  IMAGE_MODE_GROUP,
  IMAGE_MODE_LARGE,
  IMAGE_MODE_SMALL,
  IMAGE_MODE_VIDEO_LARGE,
  IMAGE_MODE_VIDEO_VERTICAL,
} from '../model';

export type FilterOption = {readonly label: string; readonly value: number};
export type SortOrder = FilterOption & {readonly subLabel: string};

/** The code for all options of a list. */
export const ALL = -1;

/** Makes options of labels by their codes, after one for all of them. */
const options = (labels: readonly (readonly [value: number, label: string])[]): readonly FilterOption[] => [
  {label: '全部', value: ALL},
  ...labels.map(([value, label]) => ({label, value})),
];

export const sortOrders: readonly SortOrder[] = [
  {label: '默认排序', subLabel: '（相似度从高到低）', value: 0},
  {label: '消耗排序', subLabel: '（从高到低）', value: 1},
  {label: '点击率排序', subLabel: '（从高到低）', value: 2},
  {label: '创建时间排序', subLabel: '（从近到远）', value: 3},
  {label: '收藏排序', subLabel: '（从高到低）', value: 4},
  {label: '分享排序', subLabel: '（从高到低）', value: 5},
];

export const filterOptions = {
  caseTypeSource: options([
    [0, '信息流'],
    [12, 'Drevo'],
    [15, 'KAV+'],
    [24, 'KAV+自助'],
  ]),
  caseStyleSource: options([
    [IMAGE_MODE_LARGE, '大图'],
    [IMAGE_MODE_SMALL, '小图'],
    [IMAGE_MODE_GROUP, '组图'],
    [IMAGE_MODE_VIDEO_LARGE, '视频'],
    [IMAGE_MODE_VIDEO_VERTICAL, '竖屏视频'],
  ]),
  adLandingTypeMap: options([
    [1, '销售线索收集'],
    [2, 'Pasquil文章推广'],
    [3, '应用推广'],
    [4, '商品推广'],
    [5, '产品目录'],
    [6, '门店推广'],
    [7, 'Jintra号推广'],
    [8, '电商店铺推广'],
    [9, '直播间推广'],
    [10, '快应用'],
    [-10, '其他'],
  ]),
  externalActionMap: options([
    [1, '电话拨打'],
    [2, '表单提交'],
    [3, '地图搜索'],
    [4, '下载完成'],
    [5, '按钮BUTTON'],
    [6, 'XPATH类型转换'],
    [7, '关键页面浏览'],
    [8, '激活'],
    [9, '下载按钮DOWNLOAD_START'],
  ]),
};

const labelIn =
  (list: readonly FilterOption[]) =>
  (code = 1): string =>
    list.find(({value}) => value === code && value !== ALL)?.label ?? '其它';

/** The labels of a case's `adLandingType` and `externalAction`. */
export const landingTypeLabel = labelIn(filterOptions.adLandingTypeMap);
export const externalActionLabel = labelIn(filterOptions.externalActionMap);
