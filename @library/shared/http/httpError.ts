import {BackendFailure} from '@library/common/http';

/**
 * For reports of a load that failed; nothing where no answer came. What was sent is left out: it holds people's
 * remarks and places.
 */
export function getHttpError(error: unknown) {
  if (!(error instanceof BackendFailure) || !error.response) return {};
  const {message, request, status, logId} = error;
  return {errorMsg: message, requestUrl: request?.url, responseStatus: status, logId};
}
