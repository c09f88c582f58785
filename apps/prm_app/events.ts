/*
 * Defines the app's analytics events as functions that turn a place and a detail into the fields
 * of an event. `appEvents` gets what belongs to the whole app, and `channelEvents` is what cards,
 * pages and widgets call. The Chinese texts in `func_type` are reported data, not labels on the
 * screen, so changing one splits the figures of that event.
 */
import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {appEvents} from '@library/shared/analytics';

/** The card in which an event happens, or the page, by its title. */
export type Place = {cardName?: string | undefined; cardCode: string};

/**
 * Turns a place into the field names of the events. A missing card name is sent as an empty
 * string, so the field is there in any case.
 */
const placeOf = ({cardName = '', cardCode}: Place) => ({card_name: cardName, card_code: cardCode});

const {reporters} = appEvents({
  appId: 1776,
  appName: 'prm_app',
  isDev: false,
  common: () => ({source: '渠道管理平台'}),
  header: () => {
    // Read inside the function, not when the module loads, so the user needn't be known at import
    // time.
    const {employeeId, subSequence} = userInstance.getInfo();
    // Any falsy sequence, such as `undefined`, an empty string or 0, is sent as null.
    return {operator_id: employeeId, user_sub_sequence: subSequence || null};
  },
});

/**
 * The keys are the filters that `reportClick` accepts; the texts become part of its `func_type`.
 */
const filterNames = {
  tab: 'tab切换',
  date: '时间筛选',
  customDate: '自定义时间',
  selfOp: '自运营筛选',
  taskType: '场景',
  industry: '行业筛选',
  perspective: '视角',
  indiciesGroup: '指标组',
  highLevelComparsion: '向上对标',
  sameLevelComparsion: '同级对标',
  blackClosureCnt: '黑五类封停',
  dataType: '数据类型',
  category: '类别',
  performanceTaskTab: '任务进度tab',
} as const;

/** Events of the channel's cards and pages. */
export const channelEvents = reporters({
  reportPV: {event: 'content_exposure', func_type: '渠道首页'},
  reportCardPV: (place: Place) => ({
    event: 'content_exposure',
    func_type: '首页卡片展现',
    ...placeOf(place),
  }),
  reportPagePV: (place: Place) => ({event: 'content_exposure', func_type: '详情页展现', ...placeOf(place)}),
  reportTimeDuration: (place: Place, milliseconds: number) => ({
    func_type: '卡片浏览',
    ...placeOf(place),
    func_value: milliseconds,
  }),
  // A group spans no single card here, so this event carries the group's name in place of a card's
  // name and code.
  reportGroupDuration: (group_name: string, milliseconds: number) => ({
    func_type: '分组浏览',
    group_name,
    func_value: milliseconds,
  }),
  reportDepartmentSelect: (place: Place, deptId: Id) => ({
    func_type: '选择部门',
    ...placeOf(place),
    func_value: deptId,
  }),
  reportCardGroupClick: (place: Place, groupName: string) => ({
    func_type: '切换分组',
    ...placeOf(place),
    func_value: groupName,
  }),
  reportTabClick: (place: Place, label: string) => ({
    func_type: '卡片Tab切换',
    ...placeOf(place),
    func_value: label,
  }),
  // `customDate` gives the type 卡片自定义时间点击. Without a label, as when the date sheet opens,
  // `func_value` is an empty string.
  reportClick: (place: Place, filter: keyof typeof filterNames, label = '') => ({
    func_type: `卡片${filterNames[filter]}点击`,
    ...placeOf(place),
    func_value: label,
  }),
  reportLookMore: (place: Place) => ({func_type: '代理商表格查看更多', ...placeOf(place)}),
  reportChartTipsClick: (place: Place) => ({func_type: '图表Tips点击', ...placeOf(place)}),
  reportIndustryClick: (place: Place) => ({func_type: '打开行业下拉框', ...placeOf(place)}),
  // A choice of several industries is handed on as a list, not joined to one text.
  reportIndustrySelect: (place: Place, industry: string | readonly string[]) => ({
    func_type: '行业下拉框选择',
    ...placeOf(place),
    func_value: industry,
  }),
  reportAgentNameClick: (place: Place, name: string) => ({
    func_type: '代理商名称点击',
    ...placeOf(place),
    func_value: name,
  }),
  reportCustomerNameClick: (place: Place, name: string) => ({
    func_type: '客户名称点击',
    ...placeOf(place),
    func_value: name,
  }),
  learnCourse: (place: Place, courseId: Id) => ({
    func_type: '学习课程',
    ...placeOf(place),
    func_value: courseId,
  }),
});
