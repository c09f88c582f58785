export {
  type AnswerBody,
  BackendFailure,
  type FailureKind,
  failureText,
  isCancelled,
  listOf,
  parseQuery,
  type QueryOptions,
  queryString,
  writtenText,
} from '@library/common/http';
export {
  type BackendOptions,
  businessBackend,
  type BusinessBackend,
  type CallOptions,
  type Method,
  type Operation,
  type OperationOptions,
} from './backend';
export type {BodyForm, FormLists, PickedFile} from './body';
export {call, callForBody} from './call';
export {
  type ApiEntry,
  callbackClient,
  type CallbackClientOptions,
  ERROR_TYPES,
  type FetchOptions,
  type FetchRequest,
  type ParamsType,
} from './callbackClient';
export {cleanFields, withoutAbsent} from './cleanFields';
export type {Headers, Lane} from './environment';
export {pooledClient, type PooledOptions} from './pooledClient';
export {type SystemOptions, type SystemRequest, systems} from './systems';
export type {FailureTexts} from './texts';
