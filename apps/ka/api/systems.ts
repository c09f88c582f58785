import {settings} from '@library/common/config';
import {
  type AnswerBody,
  type BackendOptions,
  businessBackend,
  type BusinessBackend,
  type CallOptions,
  callForBody,
  type Method,
  type Operation,
  type OperationOptions,
  usualTexts,
} from '@library/shared/http';
import {planningBackend} from '@library/shared/services/planning';
import {salesHosts} from './hosts';

const usual = {
  lastGoodStatus: 299,
  textFields: ['msg', 'message'],
  texts: {
    statuses: {...usualTexts.statuses, 406: '参数错误.'},
    refused: '网络异常，请重试',
    withoutCode: '网络异常，请重试',
  },
} satisfies Partial<BackendOptions>;
const anyLane = {'x-use-quenby': 1};

/** The systems beside the gateway. */
const planning = planningBackend({title: '大客 规划系统接口请求', ...usual});
const tamsk = businessBackend({
  title: '大客 销售系统接口请求',
  ...salesHosts,
  prefix: '/apps/tamsk/request.ajax?path=',
  lanes: {test: settings.testLane},
  successCode: 200,
  ...usual,
});
const analysis = businessBackend({
  title: '大客 经营分析接口请求',
  ...salesHosts,
  prefix: '/apps/business_analysis/backend',
  lanes: {test: anyLane},
  successCode: 200,
  ...usual,
  // Some of the analyses take their time; but a lost answer must not keep a list loading for ever.
  timeout: 60_000,
});
const dornick = businessBackend({
  title: '大客 账户系统接口请求',
  ...salesHosts,
  prefix: '/apps/dornick/backend',
  lanes: {test: anyLane, preRelease: {'x-use-ppe': 1}},
  ...usual,
});

/** A function that asks for it and gives the whole answer. Failures reject, and the caller tells of them. */
export const requestWrapper =
  <Fields extends object, Data>(operation: Operation<Fields, Data>) =>
  (fields?: Fields, options?: CallOptions): Promise<AnswerBody<Data>> =>
    callForBody<any, Data>(operation, fields, options);

/** `post<Fields, Data>('/path')`. Operations without types get them from the first who calls them. */
const asking =
  (backend: BusinessBackend, method: Method) =>
  <Fields extends object = Record<string, unknown>, Data = any>(path: string, how?: OperationOptions) =>
    requestWrapper(backend.operation<Fields, Data>(path, {method, ...how}));

export const planningGet = asking(planning, 'GET');
export const planningPost = asking(planning, 'POST');
export const tamskPost = asking(tamsk, 'POST');
export const analysisGet = asking(analysis, 'GET');
export const analysisPost = asking(analysis, 'POST');
export const dornickPost = asking(dornick, 'POST');
