import type {OperationDetails} from '../events';
import type {CustomerReportResult} from '../store/customerAdd';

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

/** With how the name was found. */
export const reportCustomerSuccess = (editType?: string, isFromResult = false): OperationDetails => ({
  func_type: isFromResult ? '结果页提交成功' : '报备页提交成功',
  ext_info: editType,
});

/** With how the report has ended, or what has failed. */
export const reportCustomerFailed = (status?: string, isFromResult = false): OperationDetails => ({
  func_type: isFromResult ? '结果页提交失败' : '报备页提交失败',
  ext_info: status === undefined ? undefined : (statusTexts[status] ?? status),
});
