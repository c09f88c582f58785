import {BackendFailure} from '@library/common/http';

/**
 * The details of a failed request for an error report; empty if no answer came. The request's fields are left out,
 * because they hold people's remarks and places.
 */
export function getHttpError(error: unknown) {
  if (!(error instanceof BackendFailure) || !error.response) return {};
  const {message, request, status, logId} = error;
  return {errorMsg: message, requestUrl: request?.url, responseStatus: status, logId};
}
