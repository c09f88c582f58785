import {type AnswerBody, BackendFailure, failureText, hasNoRights, isCancelled} from '@library/common/http';
import type {AxiosResponse} from 'axios';
import {alertGate} from './alertGate';
import type {
  BodyForm,
  BusinessBackend,
  CallOptions,
  Headers,
  Method,
  Operation,
} from '@library/common/http/business';
import {tellingChanges} from '@library/common/http/business';
import {cleanFields} from './cleanFields';

export type ParamsType = 'application/json' | 'form-data' | 'resource';

/** A path, alone or with settings of its own. */
export type ApiEntry =
  | string
  | {
      url: string;
      method?: string;
      timeout?: number;
      paramsType?: ParamsType;
    };

export type FetchRequest = {
  /** A path, or an operation of the client's own back end, which brings its settings. */
  url?: ApiEntry | Operation<any, any>;
  /** A whole address that takes the place of `url`. */
  api?: string;
  data?: object | undefined;
  /** Only for a path without settings. */
  method?: string;
  /** Only for a path with settings. */
  paramsType?: ParamsType;
  timeout?: number;
  headers?: Headers;
};

export type FetchOptions<Data = any> = {
  success?: ((result: AnswerBody<Data>) => void) | undefined;
  error?: ((failure: any) => void) | undefined;
  /** Called after `success` and after `error`. */
  complete?: ((outcome: any) => void) | undefined;
  /** Gives the untouched response, and calls none of the callbacks. */
  custom?: boolean;
  /** Decides whether the response counts as a success. */
  checkData?: ((body: AnswerBody) => boolean) | undefined;
  /** Shows a failure in the system's dialog. */
  autoToast?: boolean;
  beforeSend?: () => void;
  onUploadProgress?: CallOptions['onUploadProgress'];
  /** Leaves out empty fields. */
  replaceNon?: boolean;
};

export const ERROR_TYPES = {
  NO_INTERNET: {id: 0, title: 'no_internet'},
  TIMEOUT: {id: 1, title: 'timeout'},
} as const;

export type CallbackClientOptions = {
  /** The form of the body for paths whose settings don't name one. */
  paramsType?: ParamsType;
  method?: Method;
  /** After a failure the promise rejects once the callbacks were called; by default it resolves with `undefined`. */
  rejects?: boolean;
  /** Leaves `data` as it is; by default missing data become an empty object. */
  keepsBody?: boolean;
};

const forms: Record<ParamsType, BodyForm> = {
  'application/json': 'json',
  'form-data': 'form',
  resource: 'files',
};

function namedFailure(error: unknown): unknown {
  if (!(error instanceof BackendFailure)) return error;
  const type = {offline: ERROR_TYPES.NO_INTERNET, timeout: ERROR_TYPES.TIMEOUT}[error.kind as string];
  return Object.assign(error, type && {errorType: type.id, errorTitle: type.title});
}

/** Sends requests for callers that take the result by callbacks. */
export function callbackClient(backend: BusinessBackend, options: CallbackClientOptions = {}) {
  const {
    paramsType: usualForm = 'application/json',
    method: usualMethod = 'GET',
    rejects = false,
    keepsBody = false,
  } = options;
  const alert = alertGate();

  function operationOf({url = '', api, headers, ...request}: FetchRequest): Operation<any, any> {
    const own = {...(api && {path: api}), ...(headers && {headers})};
    if (typeof url === 'object' && 'backend' in url) return {...url, ...own};
    const entry = typeof url === 'string' ? undefined : url;
    const form = entry ? (request.paramsType ?? entry.paramsType ?? usualForm) : 'form-data';
    const method = ((entry ? entry.method : request.method) || usualMethod).toUpperCase() as Method;
    return {
      ...backend.operation(typeof url === 'string' ? url : url.url, {
        method,
        body: forms[form],
        ...(entry?.timeout && {timeout: entry.timeout}),
      }),
      ...own,
    };
  }

  async function ask<Data>(request: FetchRequest, how: FetchOptions<Data>) {
    const {data: fields = {}, timeout} = request;
    const operation = operationOf(request);
    how.beforeSend?.();
    const asked = backend.exchange(operation, how.replaceNon ? cleanFields(fields) : fields, {
      timeout,
      onUploadProgress: how.onUploadProgress,
    });
    if (how.custom) return asked;

    const reading = asked.then(answer => backend.read<Data>(answer, how.checkData));
    const body = await tellingChanges(reading, operation);
    const data = keepsBody ? body.data : body.data || {};
    const result = {...body, data: data as Data};
    how.success?.(result);
    how.complete?.(result);
    return result;
  }

  /** Gives nothing after a failure, unless the client rejects. */
  async function fetch<Data = any>(
    request: FetchRequest,
    how: FetchOptions<Data> & {custom: true},
  ): Promise<AxiosResponse | undefined>;
  async function fetch<Data = any>(
    request: FetchRequest,
    how?: FetchOptions<Data>,
  ): Promise<(AnswerBody<Data> & {data: Data}) | undefined>;
  async function fetch<Data>(request: FetchRequest, how: FetchOptions<Data> = {}) {
    try {
      return await ask(request, how);
    } catch (error) {
      // The host shows its page for missing rights.
      if (hasNoRights(error)) return undefined;
      const failure = namedFailure(error);
      backend.tell(failure);
      if (!isCancelled(failure)) alert(failureText(failure), how.autoToast);
      how.error?.(failure);
      how.complete?.(failure);
      if (rejects) throw failure;
      return undefined;
    }
  }

  return fetch;
}
