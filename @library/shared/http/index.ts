export {
  type AnswerBody,
  BackendFailure,
  type FailureKind,
  failureText,
  hasNoRights,
  isCancelled,
  isFullPage,
  isUnanswered,
  listIn,
  listOf,
  mapRows,
  parseQuery,
  type QueryOptions,
  queryString,
  withoutAbsent,
  writtenText,
} from '@library/common/http';
export * from '@library/common/http/business';
export {
  type ApiEntry,
  callbackClient,
  type CallbackClientOptions,
  ERROR_TYPES,
  type FetchOptions,
  type FetchRequest,
  type ParamsType,
} from './callbackClient';
export {cleanFields} from './cleanFields';
export {getHttpError} from './httpError';
export {surely, useSurely} from './surely';
export {tellFailure} from './tellFailure';
