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
export type {EnvironmentOptions, Headers, Lane} from './environment';
export {type FailureTexts, hostTexts, usualTexts} from './texts';
