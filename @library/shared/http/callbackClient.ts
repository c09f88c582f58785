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

/** A path that is asked as its client's options say, or with settings of its own. */
export type ApiEntry =
  | string
  | {
      url: string;
      method?: string;
      timeout?: number;
      paramsType?: ParamsType;
    };

export type FetchRequest = {
  /** Or an operation of the client's own back end, which says itself how it is asked. */
  url?: ApiEntry | Operation<any, any>;
  /** A whole address in place of the entry's. */
  api?: string;
  data?: object | undefined;
  /** Of a bare path only, as entries name their own. */
  method?: string;
  /** Of an entry only. */
  paramsType?: ParamsType;
  timeout?: number;
  headers?: Headers;
};

export type FetchOptions<Data = any> = {
  success?: ((result: AnswerBody<Data>) => void) | undefined;
  error?: ((failure: any) => void) | undefined;
  /** After either of them. */
  complete?: ((outcome: any) => void) | undefined;
  /** Gives the answer as it came, and calls nobody. */
  custom?: boolean;
  /** A test of the caller's own that makes a body a success. */
  checkData?: ((body: AnswerBody) => boolean) | undefined;
  /** A failure is shown in the system's dialog. */
  autoToast?: boolean;
  beforeSend?: () => void;
  onUploadProgress?: CallOptions['onUploadProgress'];
  /** Leaves out the fields that say nothing. */
  replaceNon?: boolean;
};

export const ERROR_TYPES = {
  NO_INTERNET: {id: 0, title: 'no_internet'},
  TIMEOUT: {id: 1, title: 'timeout'},
} as const;

export type CallbackClientOptions = {
  /** How an entry without a form of its own is sent. */
  paramsType?: ParamsType;
  method?: Method;
  /** Rejects after the callbacks were told, where others resolve with nothing. */
  rejects?: boolean;
  /** Gives bodies as they came: without data nothing stands for it. */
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

/** For callers that learn by callbacks how a request ended. */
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
      // The host shows its page for that.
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
