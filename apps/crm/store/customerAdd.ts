import {fieldsOf, reducerMirror} from '@library/core/store';
import type {ConflictJudgement, DuplicateJudgement, ReportBody} from '../api/report';

/** The result of a report's checks and save, for the result page. */
export type CustomerReportResult = {
  readonly status: '' | 'success' | 'warning' | 'error';
  readonly duplicateInfo: DuplicateJudgement;
  readonly conflictInfo: ConflictJudgement;
  readonly showGuideNotice: boolean;
  /** The heading, if it isn't the usual one. */
  readonly resultInfo: {readonly title?: string; readonly description?: string};
};

/** Fields of a report that aren't sent. */
export type ReportOrigin = {
  readonly _from?: string;
  readonly _editType?: string;
};

type CustomerAdd = {
  readonly customerReportResult: CustomerReportResult;
  /** The report that has had a warning, so that the user can still send it. */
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
