/*
 * Defines the analytics events of the case library: small builders make the records, and the
 * shared collector turns them into functions that pages call. An entry is either a fixed record or
 * a function that makes one from the call's arguments. Page names are exported because several
 * events take the page from their caller.
 */
import type {Id} from '@library/core/id';
import {toolkitCollector} from './collector';

/** The names of the library's pages in analytics. */
export const CANTLE_CASE = 'Cantle案例页';
/**
 * Differs from CASE_HEAD only in its capital C. They are separate strings in analytics, so one
 * can't stand in for the other.
 */
export const CASE_DETAIL = 'Cantle案例详情页';
export const NATIVE_CASE_DETAIL = '原生案例详情页';
export const MY_CASE = '我的案例库页';
/** Analytics has other names for the head of a database case, and for the filing of cases. */
export const CASE_HEAD = 'cantle案例详情页';
/**
 * MY_CASE has one character more at its end, so events under the two names are not counted as one
 * page.
 */
export const CASE_FILING = '我的案例库';
export const CASE_LONG_PICTURE = '案例长图页';

type Ids = readonly Id[];

const press = (source_page: string, func_type: string, ext_info: object | null = null) => ({
  source_page,
  func_type,
  ext_info,
});

/**
 * Names its own event, which ends up as the event's name and not among its parameters: page 2 is
 * sent as list_operation with use_filter {page: 2}.
 */
const inList = (list_action_type: string, use_filter: object) => ({
  event: 'list_operation',
  source_page: CANTLE_CASE,
  list_action_type,
  use_filter,
});

/**
 * Gives a reporter that takes the page from its caller, as labels can be edited on more than one
 * page.
 */
const labelEdit = (func_type: string) => (page: string, id: Id, title: string) =>
  press(page, func_type, {id, title});

/**
 * The page is CASE_DETAIL unless the caller names another one, so a plain call with the id is
 * enough there.
 */
const inDetail =
  (func_type: string) =>
  (id: Id, page = CASE_DETAIL) =>
    press(page, func_type, {id});

/** All events of the library but the shares that are reported to the back end, too. */
export const caseEvents = toolkitCollector.reporters({
  // Lists
  collectChangeCaseHubListPage: (page: number) => inList('翻页', {page}),
  collectChangeCaseHubListKeyword: (keyword: string) => inList('搜索', {keyword}),
  collectChangeCaseHubListSearch: (keyword: string) => inList('搜索历史', {keyword}),
  collectSearchKeyHasUgcCase: (keyword: string, hasNativeCase: boolean) =>
    inList('搜索原生案例', {keyword, hasNativeCase}),
  collectCitySelect: (city: readonly string[]) => inList('选择地区', {city}),
  collectChangeCaseHubListOrder: (order: string) => inList('排序', {order}),
  collectChangeCaseHubListFilter: (systemOrigin: string, imageMode: string, precision: number) =>
    inList('筛选', {systemOrigin, imageMode, precision}),
  collectChangeCaseHubListClickMine: press(CANTLE_CASE, '我的案例库'),
  collectChangeCaseHubListRemark: (id: Id) => press(CANTLE_CASE, '收藏', {id}),
  // Has a page argument, unlike the event for marking, so that other pages can report the removal
  // of a single favourite, too.
  collectChangeCaseHubListUnRemark: (id: Id, page = CANTLE_CASE) => press(page, '取消收藏', {id}),

  // A case's page
  collectCaseDetailPlayVideo: inDetail('播放视频'),
  collectCaseDetailRemark: inDetail('收藏'),
  collectCaseDetailUnRemark: inDetail('取消收藏'),
  collectGobackToCodeCase: press(CASE_DETAIL, '跳转Jintra'),
  collectStartEditlabel: labelEdit('编辑分类'),
  collectCancelEditlabel: labelEdit('取消'),
  collectSubmitEditlabel: labelEdit('完成'),

  // Favourites
  collectEnterPageFavorites: (from: string | undefined, isFromCode: boolean) =>
    press(MY_CASE, '进入我的案例库', {from, isFromCode}),
  collectEnterCodeTutorial: press(MY_CASE, '去看看'),
  collectMyCaseCheck: (id: Id) => press(MY_CASE, '选择案例', {id}),
  collectMyCaseCheckAll: (ids: Ids) => press(MY_CASE, '全选', {ids}),
  // Takes a list of ids under `ids`, where the removal of a single case sends `id`.
  collectMyCaseUnMark: (ids: Ids) => press(MY_CASE, '取消收藏', {ids}),

  // On the way to a share
  collectClickShareCase: (id: Id, page: string) => press(page, '分享', {id}),
  collectShareCase: (page: string, isCodeCase = false) => press(page, '分享案例', {isCodeCase}),
  collectShareCasePoster: (id: Id, page: string) => press(page, '生成海报', {id}),
  collectShareCaseLongPic: (id: Id, page: string) => press(page, '生成长图', {id}),
});
