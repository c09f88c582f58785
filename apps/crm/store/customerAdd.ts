import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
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
export type ReportOrigin = {
  readonly _from?: string;
  readonly _editType?: string;
  /** The id of the page with the form. */
  readonly _page?: string;
};

type CustomerAdd = {
  readonly customerReportResult: CustomerReportResult;
  /** After a warning the whole report, which the user may send in spite of it. */
  readonly customerReportParams: ReportOrigin & Partial<ReportBody>;
  /** How many reports each page has brought through, by its id: only that one begins anew. */
  readonly saved: {readonly [page: string]: number};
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
  ['receiveDuplicateAndConflictInfo', 'receiveCustomerReportParams', 'reportSaved'],
  'CustomerAdd',
  types => ({
    [types.receiveDuplicateAndConflictInfo]: field('customerReportResult'),
    [types.receiveCustomerReportParams]: field('customerReportParams'),
    [types.reportSaved]: (state, {payload: page}: Action<string>) => ({
      ...state,
      saved: {...state.saved, [page]: (state.saved[page] ?? 0) + 1},
    }),
  }),
  {customerReportResult: noResult, customerReportParams: {}, saved: {}} as CustomerAdd,
);
