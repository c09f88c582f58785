import {type CallOptions, callForBody, hostTexts, type Method, type Operation} from '@library/shared/http';
import {planningBackend} from '@library/shared/services/planning';
import {type GatewayEnvelope, withData} from './gateway';

export const planning = planningBackend({
  title: '大客 规划接口请求',
  texts: hostTexts,
  query: {lists: 'repeated'},
});

export const planningOperation = <Fields extends object = Record<string, unknown>, Data = any>(
  path: string,
  method: Method = 'POST',
) => planning.operation<Fields, Data>(path, {method});

/** Rejects with the failure, and leaves it to the caller to tell of it. */
export const fetchAPI = async <Fields extends object, Data>(
  endpoint: Operation<Fields, Data>,
  {data, userApiConfig}: {data?: NoInfer<Fields>; userApiConfig?: CallOptions} = {},
): Promise<GatewayEnvelope<Data>> => withData(await callForBody<any, Data>(endpoint, data, userApiConfig));
