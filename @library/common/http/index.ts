export {askTwice} from './askTwice';
export {checkStatus} from './checkStatus';
export {requestCipher} from './cipher';
export {default as fetchCaller, encryptedFetchCaller} from './clients';
export {createWithProxy, default} from './factory';
export {
  type AnswerBody,
  BackendFailure,
  type FailureKind,
  failureText,
  hasNoRights,
  isCancelled,
  isUnanswered,
  listIn,
  listOf,
  writtenText,
} from './failure';
export {failedAnswer, isWebPage, lostRequest} from './answers';
export {dropEmptyEntries, isFullPage, mapRows, withoutAbsent} from './emptyEntries';
export {
  getQueryString,
  parseQuery,
  parseQueryString,
  type QueryOptions,
  queryString,
  withQuery,
} from './query';
export {type Telling, tellOf} from './tell';
export {HttpRecorder, type HttpRecord} from './recorder';
export {createPortalClient, type PayloadClient} from './portalClient';
export {type ProxyConfig, RequestProxy} from './proxy';
export {getSSOError, nativeFetch, type SsoAnswer} from './ssoFetch';
