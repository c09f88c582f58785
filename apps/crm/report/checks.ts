import {latest} from '@library/core/latest';
import {onUserReset} from '@library/core/userReset';
import {toDate} from '@library/shared/dates';
import {BackendFailure, call, listOf, useSurely} from '@library/shared/http';
import {customers} from '../api/backends';
import {type CrmCustomerItem, customerApi} from '../api/customers';
import {type ReportBody, reportApi} from '../api/report';
import {store} from '../store';
import {
  customerAddActions,
  type CustomerReportResult,
  noResult,
  type ReportOrigin,
} from '../store/customerAdd';
import {customersChanged} from '../api/changes';
import {removeDraft} from './draft';
import {getDuplicateParams, getReportFailureInfo, getReportResultInfo, isEmptyList} from './outcome';

export type Report = ReportBody & ReportOrigin;

/** The result for the form. The result page reads the rest from the store. */
export type ReportOutcome = {
  /** Missing if the save was refused for a reason that the result page shows. */
  status?: 'success' | 'warning' | 'error';
  customer_id?: number | undefined;
};

const reports = latest();
onUserReset(reports.cancel);

function keep(result: CustomerReportResult, params?: ReportOrigin & Partial<ReportBody>) {
  if (params) store.dispatch(customerAddActions.receiveCustomerReportParams(params));
  store.dispatch(customerAddActions.receiveDuplicateAndConflictInfo(result));
}

/**
 * Checks a report for duplicates and conflicts, and saves it if there are none. Fails, after a toast, if a check has no
 * answer.
 */
export async function checkDuplicateAndConflict(send: Send, report: Report): Promise<ReportOutcome> {
  const isLatest = reports.start();
  const {_from, _editType, ...body} = report;
  keep(noResult, {});
  const [duplicate, conflict] = await Promise.all([
    call(reportApi.judgeDuplicate, getDuplicateParams(body)),
    call(reportApi.judgeConflict, body),
    // A relation group is checked when it is created.
    body.relation_group_name ? undefined : call(reportApi.nameListCheck, nameListParams(body)),
  ]);
  if (!isLatest()) return {};

  const judged = getReportResultInfo({duplicateInfo: duplicate, conflictInfo: conflict});
  // The report passes only if both checks say `false`; a missing field counts as a refusal.
  if (duplicate?.is_reject_report !== false || conflict?.is_reject_report !== false) {
    keep({...noResult, ...judged, status: 'error'});
    return {status: 'error'};
  }
  if (isEmptyList(duplicate.items) && isEmptyList(conflict.items)) return approveSaveCustomer(send, report);
  keep({...noResult, ...judged, status: 'warning'}, report);
  return {status: 'warning'};
}

const nameListParams = ({sale_id, customer_name, certificate, industry, app_name_id}: ReportBody) => ({
  salesId: sale_id,
  customerName: customer_name,
  qualificationCode: certificate?.certificate_id,
  qualificationType: certificate?.certificate_type,
  subjectType: 1 as const,
  secondaryIndustryCode: industry?.[1],
  appNameId: app_name_id,
});

/** Whether a new customer with this name was made since. Changed customers exist anyway. */
async function isMade({customer_id, customer_name}: ReportBody, since: number) {
  if (customer_id) return false;
  const {items} = (await call(customerApi.getCustomerList, {page: 1, page_size: 20, customer_name})) ?? {};
  return listOf<CrmCustomerItem>(items).some(
    one => one.customer_name === customer_name && toDate(one.create_time ?? '').getTime() >= since,
  );
}
export const sendReport = (report: ReportBody) =>
  call(reportApi.saveApprove, report, {quiet: true, changes: customersChanged});

/** `sendReport` for a page: it makes no customer twice. */
export const useSendReport = () => useSurely(sendReport, isMade);
type Send = ReturnType<typeof useSendReport>;

const keptReport = () => store.getState().customerAdd.customerReportParams as Report;

/**
 * Saves a report; by default the one that has had a warning. This removes the draft and reloads the pages that show customers.
 * Fails, after a toast, unless the result page shows the reason.
 */
export async function approveSaveCustomer(send: Send, report = keptReport()): Promise<ReportOutcome> {
  const isLatest = reports.start();
  const {_from, _editType, ...body} = report;
  try {
    const saved = await send(body);
    // A later report has the draft and the result page.
    if (isLatest()) {
      removeDraft();
      keep({...noResult, status: 'success'}, {_from, _editType});
    }
    return {status: 'success', customer_id: saved?.customer_id};
  } catch (error) {
    if (!(error instanceof BackendFailure)) throw error;
    const refusal = getReportFailureInfo(error);
    if (!refusal) {
      customers.tell(error);
      throw error;
    }
    if (isLatest()) keep(refusal);
    return {};
  }
}
