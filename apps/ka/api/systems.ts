import {settings} from '@library/common/config';
import {
  type AnswerBody,
  businessBackend,
  type BusinessBackend,
  type CallOptions,
  callForBody,
  type Method,
  type Operation,
  type OperationOptions,
  type OwnOptions,
  usualTexts,
} from '@library/shared/http';
import {analysisBackend} from '@library/shared/services/analysis';
import {planningBackend} from '@library/shared/services/planning';
import {salesBackend} from '@library/shared/services/sales';

const usual = {
  lastGoodStatus: 299,
  // Some lists and saves take their time; but a lost answer must not keep a page loading for ever.
  timeout: 60_000,
  textFields: ['msg', 'message'],
  texts: {
    statuses: {...usualTexts.statuses, 406: '参数错误.'},
    refused: '网络异常，请重试',
    withoutCode: '网络异常，请重试',
  },
} satisfies Partial<OwnOptions>;

/** The systems beside the gateway. New operations use `planningPost` and the like; their callers tell of failures. */
const planning = planningBackend({title: '大客 规划系统接口请求', ...usual});
// These two have no lane before a release, and the analysis none of its own in tests.
export const sales = salesBackend({
  title: '大客 销售系统接口请求',
  testHost: settings.businessTestHost,
  testPrefix: '/apps/tamsk/request.ajax?path=',
  lanes: {test: settings.testLane},
  ...usual,
});
const analysis = analysisBackend({
  title: '大客 经营分析接口请求',
  lanes: {test: {'x-use-quenby': '1'}},
  ...usual,
});
export const accounts = businessBackend({
  title: '大客 账户系统接口请求',
  host: settings.salesHost,
  testHost: settings.businessTestHost,
  prefix: '/apps/dornick/backend',
  // The accounts system has no lanes of its own.
  lanes: {test: {'x-use-quenby': '1'}, preRelease: {'x-use-ppe': '1'}},
  ...usual,
});

/** Makes an operation a function that gives the whole answer and rejects with failures. */
const requestWrapper =
  <Fields extends object, Data>(operation: Operation<Fields, Data>) =>
  (fields?: Fields, options?: CallOptions): Promise<AnswerBody<Data>> =>
    callForBody<any, Data>(operation, fields, options);

/** `planningPost<Fields, Data>('/path')`. An operation without types has no caller yet: its first caller adds them. */
const asking =
  (backend: BusinessBackend, method: Method) =>
  <Fields extends object = Record<string, unknown>, Data = any>(path: string, how?: OperationOptions) =>
    requestWrapper(backend.operation<Fields, Data>(path, {method, ...how}));

export const planningGet = asking(planning, 'GET');
export const planningPost = asking(planning, 'POST');
export const tamskPost = asking(sales, 'POST');
export const analysisGet = asking(analysis, 'GET');
export const analysisPost = asking(analysis, 'POST');
export const dornickPost = asking(accounts, 'POST');
