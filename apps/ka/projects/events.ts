import {saleCoreCollector} from '../events';

type Id = number | string;
type SpecialProjectUsage = {specialId: Id; projectId: Id; currPage: string; from: string};

/** Of project cards and of special projects' pages. */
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

/** Of the lists, which have a `collect2ProjectDetail` of their own. */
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
