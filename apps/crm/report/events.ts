/*
 * Builds the records that describe what a user does while reporting a customer: a kind of action
 * and one detail, such as a keyword, a chosen name or the text of a status. The functions only
 * return objects, so logging them is up to the caller. Tables keyed by the possible values supply
 * the words.
 */
import type {OperationDetails} from '../events';
import type {CustomerReportResult} from '../store/customerAdd';
import type {CustomerNameEdit} from './values';

/**
 * `satisfies` demands a text for each status except the empty one. The wider declared type lets
 * `reportCustomerFailed` look up any string: 'error' gives its text, while the name of a step that
 * isn't listed is passed on unchanged.
 */
const statusTexts: Readonly<Record<string, string>> = {
  success: '报备通过',
  error: '存在冲突，禁止填报',
  warning: '存在冲突',
} satisfies Record<Exclude<CustomerReportResult['status'], ''>, string>;

export const submitBtnClick = (): OperationDetails => ({func_type: '报备客户', ext_info: '提交按钮点击'});

export const isExportDraft = (isImported: boolean): OperationDetails => ({
  func_type: '报备客户草稿',
  ext_info: isImported ? '导入' : '不导入',
});

export const conflictDetailBtnClick = (): OperationDetails => ({func_type: '查看冲突明细', ext_info: ''});

// Events of the search for the customer's name.

export const enterpriseSearchClick = (keyword: string): OperationDetails => ({
  func_type: '企查查搜索-点击按钮',
  ext_info: keyword,
});

const resultWords = {success: '有数据', empty: '为空', error: '失败'} as const;

export const searchResult = (
  isEnterprise: boolean,
  result: keyof typeof resultWords,
  keyword: string,
): OperationDetails => ({
  func_type: `${isEnterprise ? '企查查' : 'orvane'}搜索-${resultWords[result]}`,
  ext_info: keyword,
});

/**
 * A new way to find a name doesn't compile until it has a text here.
 */
const selections = {
  manual: '手动填写-点选',
  enterprise: '企查查搜索-点选',
  orvane: 'orvane搜索-点选',
} satisfies Record<CustomerNameEdit, string>;

export const searchSelect = (edit: CustomerNameEdit, name: string): OperationDetails => ({
  func_type: selections[edit],
  ext_info: name,
});

// Events of the result page.

type Status = Exclude<CustomerReportResult['status'], ''>;

/**
 * Takes the action first and the status at the time of the click. For example,
 * `closeIconClick('warning')` gives '结果页点击关闭' with the detail '存在冲突'. The empty status isn't
 * accepted, since it has no text.
 */
const onResultPage =
  (func_type: string) =>
  (status: Status): OperationDetails => ({func_type, ext_info: statusTexts[status]});

export const closeIconClick = onResultPage('结果页点击关闭');
export const backIconClick = onResultPage('结果页点击返回');
export const customerListBtnClick = onResultPage('结果页点击跳转客户列表');
export const customerDetailBtnClick = onResultPage('结果页点击跳转客户详情');
export const reportNewCustomerBtnClick = onResultPage('结果页点击继续报备');
export const continueReportBtnClick = onResultPage('已知冲突继续报备');
export const modifyBtnClick = onResultPage('结果页点击返回修改');
export const duplicateInfoClick = onResultPage('结果页点击-疑似同一客户');
export const duplicateGuideClick = onResultPage('结果页点击-驳回场景操作指引');

/** `editType` tells how the name was found. */
export const reportCustomerSuccess = (editType?: string, isFromResult = false): OperationDetails => ({
  func_type: isFromResult ? '结果页提交成功' : '报备页提交成功',
  ext_info: editType,
});

/** `status` is the result of the report, or the step that has failed. */
export const reportCustomerFailed = (status?: string, isFromResult = false): OperationDetails => ({
  func_type: isFromResult ? '结果页提交失败' : '报备页提交失败',
  ext_info: status === undefined ? undefined : (statusTexts[status] ?? status),
});
