export {
  type BackendOptions,
  businessBackend,
  type BusinessBackend,
  type CallOptions,
  type Method,
  type Operation,
  type OperationOptions,
  type OwnOptions,
} from './backend';
export type {BodyForm, FormLists, PickedFile} from './body';
export {call, callForBody, tellingChanges} from './call';
export type {Headers, Lane} from './environment';
export {type FailureTexts, hostTexts, usualTexts} from './texts';
