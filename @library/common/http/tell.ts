import {Toast} from 'vantel';
import {logger} from '../monitoring';
import type {BackendFailure, FailureKind} from './failure';

export type Telling = {
  /** Neither shows nor reports the failure. */
  isQuiet?: boolean | undefined;
  isReported?: boolean | undefined;
  /** The kinds of failures that are shown in a toast. */
  toasts?: readonly FailureKind[] | undefined;
  /** The name of the module in monitoring. */
  file?: string | undefined;
};

function report(failure: BackendFailure, file: string | undefined) {
  const {kind, request, response, logId, code, body, message} = failure;
  const context = {url: request?.url, method: request?.method, file, log_id: logId};
  if (kind === 'refused') {
    const text = JSON.stringify(body);
    const named = Object.assign(new Error(text), {name: 'Request Error'});
    logger.error(named, {...context, res_code: code, res_message: text});
  } else if (kind === 'status') {
    const {status, statusText} = response ?? {};
    const named = Object.assign(new Error(message), {name: 'Http Error'});
    logger.error(named, {...context, http_status: status, http_status_text: statusText});
  } else {
    const lost = {http_status: 0, http_status_text: 'NetWork Error', error_message: message};
    logger.log('NetWork Error', {
      ...context,
      ...lost,
      error_code: kind === 'timeout' ? 'ECONNABORTED' : 'ERR_NETWORK',
    });
  }
}

/** Reports a failed call and shows it to the user, as the options say. */
export function tellOf(failure: BackendFailure, {isQuiet, isReported = true, toasts = [], file}: Telling) {
  if (isQuiet || failure.kind === 'cancelled') return;
  if (isReported) report(failure, file);
  if (toasts.includes(failure.kind)) Toast.error(failure.message);
}
