import {CONTENT_TYPE} from '../../content/codes';

export type Option = {
  readonly value: number | string;
  readonly label: string;
  /** The back end's code. */
  readonly serverValue?: number;
  readonly children?: readonly Option[];
};

/** The orders of a list without recommendations; the values are the back end's. No page offers them alone yet. */
export const SORTER_OPTION = [
  {label: '最近发布', value: 'create_time'},
  {label: '最多分享', value: 'share_num'},
  {label: '最多浏览', value: 'view_num'},
] as const satisfies readonly Option[];

/** The orders of a menu's materials. */
export const DEFAULT_SORTER_OPTION = [
  {label: '推荐排序', value: '_score'},
  ...SORTER_OPTION,
] as const satisfies readonly Option[];

/** The ids of the groups, by the field of the request that each of them fills. */
export const GROUPS = {canShares: 0, contextTypes: 10} as const;

/** The filters of a list. Every option has an id of its own, in all groups together. */
export const MORE_OPTION = [
  {
    value: GROUPS.canShares,
    label: '课程权限',
    children: [
      {serverValue: 0, label: '仅内部', value: 1},
      {serverValue: 1, label: '可对外', value: 2},
    ],
  },
  {
    value: GROUPS.contextTypes,
    label: '课程类型',
    children: [
      {serverValue: CONTENT_TYPE.IMAGE, label: '图文', value: 11},
      {serverValue: CONTENT_TYPE.VIDEO, label: '视频', value: 12},
      {serverValue: CONTENT_TYPE.LIVE, label: '直播', value: 13},
      {serverValue: CONTENT_TYPE.LANDING_PAGE, label: '其他', value: 14},
    ],
  },
] as const satisfies readonly Option[];

/** The chosen options, by their group. */
export type Selection = Readonly<Record<number | string, readonly (number | string)[]>>;

export const getDefaultValForOption = (options: readonly Option[]): Selection =>
  Object.fromEntries(options.map(({value}) => [value, []]));

/** Finds an option by its id, groups included. */
export const getOptionById = (options: readonly Option[], id: Option['value']): Option | null =>
  options.flatMap(option => [option, ...(option.children ?? [])]).find(({value}) => value === id) ?? null;

export const getLabelById = (options: readonly Option[], id: Option['value']): string =>
  getOptionById(options, id)?.label ?? '';

/** The back end's codes for the chosen options of a group. */
export const serverValuesOf = (selection: Selection, group: Option['value']): readonly number[] =>
  (selection[group] ?? []).flatMap(id => getOptionById(MORE_OPTION, id)?.serverValue ?? []);
