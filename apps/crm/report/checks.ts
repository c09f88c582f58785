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
};

const reports = latest();
onUserReset(reports.cancel);
type IsLatest = ReturnType<typeof reports.start>;

function keep(result: CustomerReportResult, params?: ReportOrigin & Partial<ReportBody>) {
  if (params) store.dispatch(customerAddActions.receiveCustomerReportParams(params));
  store.dispatch(customerAddActions.receiveDuplicateAndConflictInfo(result));
}

/** `useReport` tells of failures. */
const quiet = {quiet: true};

/** Checks a report for duplicates and conflicts, and saves it if there are none. Fails if a check has no answer. */
export async function checkDuplicateAndConflict(report: Report, isLatest: IsLatest): Promise<ReportOutcome> {
  const {_from, _editType, ...body} = report;
  keep(noResult, {});
  const [duplicate, conflict] = await Promise.all([
    call(reportApi.judgeDuplicate, getDuplicateParams(body), quiet),
    call(reportApi.judgeConflict, body, quiet),
    // A relation group is checked when it is created.
    body.relation_group_name ? undefined : call(reportApi.nameListCheck, nameListParams(body), quiet),
  ]);
  if (!isLatest()) return {};

  const judged = getReportResultInfo({duplicateInfo: duplicate, conflictInfo: conflict});
  // The report passes only if both checks say `false`; a missing field counts as a refusal.
  if (duplicate?.is_reject_report !== false || conflict?.is_reject_report !== false) {
    keep({...noResult, ...judged, status: 'error'});
    return {status: 'error'};
  }
  if (isEmptyList(duplicate.items) && isEmptyList(conflict.items))
    return approveSaveCustomer(report, isLatest);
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

/** Saves a report, also one that has had a warning. Fails unless the result page shows the reason. */
export async function approveSaveCustomer(
  {_from, _editType, ...body}: Report,
  isLatest: IsLatest,
): Promise<ReportOutcome> {
  try {
    await call(reportApi.saveApprove, body, {...quiet, changes: customersChanged});
    return {status: 'success'};
  } catch (error) {
    const refusal = error instanceof BackendFailure && getReportFailureInfo(error);
    if (!refusal) throw error;
    if (isLatest()) keep(refusal);
    return {};
  }
}

/** Whether a new customer with this name was made since. Changed customers exist anyway. */
async function isMade({customer_id, customer_name}: Report, _isLatest: IsLatest, since: number) {
  if (customer_id) return false;
  const {items} =
    (await call(customerApi.getCustomerList, {page: 1, page_size: 20, customer_name}, quiet)) ?? {};
  return listOf<CrmCustomerItem>(items).some(
    one => one.customer_name === customer_name && toDate(one.create_time ?? '').getTime() >= since,
  );
}

/**
 * Sends a report with one of the two functions above, and makes no customer twice: after a lost answer it looks for him
 * before the checks, which would call him a duplicate. Success removes the draft; a failure is told in a toast.
 */
export function useReport(send: typeof approveSaveCustomer) {
  const sendOnce = useSurely(send, isMade);
  return async (report: Report): Promise<ReportOutcome> => {
    const isLatest = reports.start();
    try {
      const outcome = (await sendOnce(report, isLatest)) ?? {status: 'success'};
      // A later report has the draft and the result page.
      if (outcome.status === 'success' && isLatest()) {
        removeDraft();
        keep({...noResult, status: 'success'}, {_from: report._from, _editType: report._editType});
      }
      return outcome;
    } catch (error) {
      customers.tell(error);
      throw error;
    }
  };
}
