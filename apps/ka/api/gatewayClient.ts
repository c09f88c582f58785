import {settings} from '@library/common/config';
import {errorReport} from '@library/common/monitoring';
import {
  type AnswerBody,
  type BackendFailure,
  type BodyForm,
  businessBackend,
  failureText,
  hostTexts,
  type Headers,
  type Method,
  type Operation,
  queryString,
} from '@library/shared/http';
import {salesHosts} from './hosts';
import {ppeHeader} from './lane';

/** The sales system. One address takes everything, and is told by a parameter what it is asked for. */
export const gateway = businessBackend({
  title: '大客 接口请求',
  host: salesHosts.host,
  prefix: '/apps/tamsk/request.ajax',
  testHost: settings.crmTestGateway,
  testPrefix: '',
  lanes: {test: settings.testLane, preRelease: ppeHeader},
  successCode: 200,
  noRightsCodes: [814, 515],
  textFields: ['msg', 'message'],
  texts: hostTexts,
  toasts: ['refused', 'status', 'offline', 'timeout'],
});

/** An answer whose data is never missing. */
export type GatewayEnvelope<Data = any> = AnswerBody<Data> & {readonly data: Data};

export const withData = <Data>(body: AnswerBody<Data>): GatewayEnvelope<Data> => ({
  ...body,
  data: body.data ?? ({} as Data),
});

export type GatewayRequestOptions<Fields extends object = object> = {
  data?: Fields;
  /** Goes into the address, whatever the method. */
  queryData?: object;
  /** A whole address in place of the gateway's. */
  api?: string;
  method?: Method | Lowercase<Method>;
  paramsType?: 'application/json' | 'form-data';
  timeout?: number;
  headers?: Headers;
};

export type GatewayCallbacks<Data = any> = {
  /** The caller tells of a failure himself. */
  customMessage?: boolean;
  /** Gives the answer as it came, and calls nobody. */
  custom?: boolean;
  successCode?: (code: unknown) => number;
  /** An answer with this code ends in nothing, without a word. */
  exitCode?: (code: unknown) => number;
  beforeSend?: () => void;
  success?: (data: Data, envelope: GatewayEnvelope<Data>) => void;
  error?: (text: string, failure: BackendFailure) => void;
  /** After either of them: without a text when all went well. */
  afterReceive?: (text?: string, failure?: BackendFailure) => void;
  complete?: (outcome: GatewayEnvelope<Data> | BackendFailure) => void;
};

/** What a caller's own function does wrong makes no failure of a success. */
function tellCaller(tell: () => void) {
  try {
    tell();
  } catch (error) {
    errorReport(error, {position: 'ka_gateway_callback'});
  }
}

/** The address's parameters: the operation's path comes last and can't be replaced. */
const addressOf = (path: string, api = '', query: object = {}) => {
  const more = queryString(Object.fromEntries(Object.entries(query).filter(([name]) => name !== 'path')));
  return `${api}?${more && `${more}&`}${path.slice(1)}`;
};

/**
 * Asks the gateway and never rejects: a failure is told by a toast and gives nothing. Who wants to catch failures, as
 * lists and loads do, uses `call(gatewayApi.…, fields)`.
 */
export async function fetch<Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  options: GatewayRequestOptions<NoInfer<Fields>> = {},
  callbacks: GatewayCallbacks<NoInfer<Data>> = {},
): Promise<GatewayEnvelope<Data> | undefined> {
  const {data = {}, queryData = {}, api, timeout, headers, paramsType} = options;
  const {customMessage: isQuiet, successCode, exitCode, success, error, afterReceive, complete} = callbacks;
  const method = (options.method ?? operation.method ?? 'POST').toUpperCase() as Method;
  const isGet = method === 'GET';
  const body: BodyForm = paramsType === 'form-data' ? 'form' : 'json';
  const path = addressOf(operation.path, api, isGet ? {...data, ...queryData} : queryData);
  try {
    callbacks.beforeSend?.();
    const answer = await gateway.exchange({...operation, path, method, body}, isGet ? {} : data, {
      timeout,
      headers,
    });
    if (callbacks.custom) return answer as never;
    const {code} = (answer.data ?? {}) as AnswerBody;
    if (exitCode && code !== undefined && code === exitCode(code)) return undefined;
    const envelope = withData(
      gateway.read<Data>(answer, successCode && (received => received.code === successCode(received.code))),
    );
    tellCaller(() => success?.(envelope.data, envelope));
    tellCaller(() => complete?.(envelope));
    tellCaller(() => afterReceive?.());
    return envelope;
  } catch (caught) {
    // The host shows its page for that.
    if (gateway.hasNoRights(caught)) return undefined;
    const failure = caught as BackendFailure;
    const text = failureText(failure);
    gateway.tell(failure, isQuiet);
    tellCaller(() => error?.(text, failure));
    tellCaller(() => afterReceive?.(text, failure));
    tellCaller(() => complete?.(failure));
    return undefined;
  }
}
