import type {Id} from '@library/core/id';
import {saleCoreCollector} from '../events';

type SpecialProjectUsage = {specialId: Id; projectId?: Id; currPage: string; from: string | undefined};

/** Events of project cards and of special projects' pages. */
export const projectEvents = saleCoreCollector.reporters({
  collect2ProjectDetail: (projectId: Id) => ({
    source: '专项详情页',
    func_type: `项目点击_${projectId}`,
    ext_info: {},
  }),
  collectSpecialProjectUsage: ({specialId, projectId, currPage, from}: SpecialProjectUsage) => ({
    source: '专项使用率',
    func_type: `专项使用_${specialId}`,
    ext_info: {specialId, projectId, currPage, from},
  }),
  collectSpecialProjectPv: (specialId: Id, from: string | undefined) => ({
    source: '专项详情页',
    func_type: `查看专项_${specialId}`,
    ext_info: {from},
  }),
  collectHyperLinkCk: {source: '专项详情页', func_type: '项目介绍超链接点击'},
});

/** Events of the lists, which report the way to a project differently. */
export const projectListEvents = saleCoreCollector.reporters({
  collect2SpecialProjectDetail: (specialId: Id) => ({
    source: '专项列表',
    func_type: `专项点击_${specialId}`,
    ext_info: {},
  }),
  collectListFilterCk: (category: number | undefined, filterVal: Id) => ({
    source: '项目列表',
    func_type: `列表快捷筛选点击_${filterVal}`,
    ext_info: category,
  }),
  collectActivityTabClick: (tabName: string) => ({
    source: '活动专区列表',
    func_type: `活动专区列表_${tabName}`,
    ext_info: {},
  }),
  collectSpecialProjectList: (category: number, categoryName: string) => ({
    source: '项目列表页',
    func_type: `项目列表页_${categoryName}`,
    ext_info: category,
  }),
  collect2SpecialProjectDetailVenue: (specialId: Id, venueId: Id, venueName: string) => ({
    source: '活动会场列表',
    func_type: `专项点击_${specialId}`,
    ext_info: {venueId, venueName},
  }),
  collect2ProjectDetail: (projectId: Id) => ({
    source: '项目列表',
    func_type: `活动点击_${projectId}`,
    ext_info: {},
  }),
});

type Details = Readonly<Record<string, unknown>>;

const onDetail = (func_type: string) => ({source: '项目详情页', func_type});
const told = (func_type: string) => (ext_info: Details) => ({...onDetail(func_type), ext_info});
const toldOfKind = (func_type: string) => (kind: number, ext_info: Details) => ({
  ...onDetail(`${func_type}_${kind}`),
  ext_info,
});

/** Whether the button stands in the list itself (`quick`), or among all actions of a row. */
export const OperationType = {quick: 0, normal: 1} as const;

/** Events of a project's page and of all its sections. */
export const projectDetailEvents = saleCoreCollector.reporters({
  collectPv: told('进入项目详情页'),
  collectActivityPv: (ext_info: Details) => ({
    source: '激励活动详情页',
    func_type: '进入激励活动详情页',
    ext_info,
  }),
  collectSelectAll: {...onDetail('全选客户'), ext_info: {}},
  collectJumpBusAnalysis: told('跳转经营分析'),
  collectFilterCk: (tab: string, kind: string) => ({...onDetail(`筛选切换_${tab}`), ext_info: kind}),
  collectFocusCk: (isFollowed: boolean) => onDetail(isFollowed ? '关注' : '取消关注'),
  collectMoreActionCk: onDetail('客户列表操作更多按钮点击'),
  collectShareCk: toldOfKind('客户列表分享按钮点击'),
  collectApplicationCk: toldOfKind('客户列表报名按钮点击'),
  collectCancelApplicationCk: told('客户列表取消报名按钮点击'),
  collectSprintProcessCk: told('客户列表查看冲刺进度点击'),
  collectIncentiveActivitySharePost: told('激励活动-对客分享-海报'),
  collectIncentiveActivitySharePage: told('激励活动-对客分享-落地页'),
});

const onEnrolment = (func_type: string) => (ext_info: unknown) => ({
  source: '客户报名页',
  func_type,
  ext_info,
});

/** Events of the page on which many customers enrol at once. */
export const batchEnrollEvents = saleCoreCollector.reporters({
  collectBatchApplicationCk: onEnrolment('客户报名页一键报名按钮点击'),
  collectBatchApplicationSuccess: onEnrolment('客户报名页一键报名成功'),
  collectBatchCancelApplicationCk: onEnrolment('客户报名页一键取消报名按钮点击'),
  collectBatchCancelApplicationSuccess: onEnrolment('客户报名页一键取消报名成功'),
});

/** Reports the time spent on a page of projects. */
export const reportPageDuration = (duration: Details) => saleCoreCollector.collect('page_duration', duration);
export const PAGE_DURATION_STORAGE_KEY = 'PAGE_DURATION_STORAGE_KEY_';
