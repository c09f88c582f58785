import {fieldsOf, reducerMirror} from '@library/core/store';
import type {ConflictJudgement, DuplicateJudgement, ReportBody} from '../api/report';

/** How the checks and the save of a report have ended, as the result page shows it. */
export type CustomerReportResult = {
  readonly status: '' | 'success' | 'warning' | 'error';
  readonly duplicateInfo: DuplicateJudgement;
  readonly conflictInfo: ConflictJudgement;
  readonly showGuideNotice: boolean;
  /** In place of the usual heading. */
  readonly resultInfo: {readonly title?: string; readonly description?: string};
};

/** What a report carries along that isn't sent. */
export type ReportOrigin = {readonly _from?: string; readonly _editType?: string};

type CustomerAdd = {
  readonly customerReportResult: CustomerReportResult;
  /** After a warning the whole report, which the user may send in spite of it. */
  readonly customerReportParams: ReportOrigin & Partial<ReportBody>;
};

export const noResult: CustomerReportResult = {
  status: '',
  duplicateInfo: {},
  conflictInfo: {},
  showGuideNotice: false,
  resultInfo: {},
};

const field = fieldsOf<CustomerAdd>();

export const {actions: customerAddActions, reducer: customerAddReducer} = reducerMirror(
  ['receiveDuplicateAndConflictInfo', 'receiveCustomerReportParams'],
  'CustomerAdd',
  types => ({
    [types.receiveDuplicateAndConflictInfo]: field('customerReportResult'),
    [types.receiveCustomerReportParams]: field('customerReportParams'),
  }),
  {customerReportResult: noResult, customerReportParams: {}} as CustomerAdd,
);
