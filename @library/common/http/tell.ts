import {Toast} from 'vantel';
import {logger} from '../monitoring';
import type {BackendFailure, FailureKind} from './failure';

export type Telling = {
  /** The caller tells of the failure himself, or nobody need know. */
  isQuiet?: boolean | undefined;
  isReported?: boolean | undefined;
  /** Of which failures users hear at once, and in which words if not in the failure's own. */
  toasts?: readonly FailureKind[] | undefined;
  toastText?: string | undefined;
  /** The module that monitoring names as the place of the failure. */
  file?: string | undefined;
};

function report(failure: BackendFailure, file: string | undefined) {
  const {kind, request, response, logId, code, message} = failure;
  const context = {url: request?.url, method: request?.method, file, log_id: logId};
  if (kind === 'refused') {
    const named = Object.assign(new Error(message), {name: 'Request Error'});
    logger.error(named, {...context, res_code: code, res_message: message});
  } else if (kind === 'status') {
    const {status, statusText} = response ?? {};
    const named = Object.assign(new Error(message), {name: 'Http Error'});
    logger.error(named, {...context, http_status: status, http_status_text: statusText});
  } else {
    logger.log('NetWork Error', {...context, error_code: kind, error_message: message});
  }
}

/** The one place that decides who hears of a failed call. */
export function tellOf(
  failure: BackendFailure,
  {isQuiet, isReported = true, toasts = [], toastText, file}: Telling,
) {
  if (isQuiet || failure.kind === 'cancelled') return;
  if (isReported) report(failure, file);
  if (toasts.includes(failure.kind)) Toast.error(toastText ?? failure.message);
}
