import {settings} from '@library/common/config';
import {businessBackend, type OperationOptions, type OwnOptions, usualTexts} from '@library/shared/http';
import {analysisBackend} from '@library/shared/services/analysis';
import {planningBackend} from '@library/shared/services/planning';
import {salesBackend} from '@library/shared/services/sales';

const usual = {
  lastGoodStatus: 299,
  // Some lists and saves take their time; but a lost answer must not keep a page loading for ever.
  timeout: 60_000,
  textFields: ['msg', 'message'],
  query: {lists: 'repeated'},
  texts: {
    statuses: {...usualTexts.statuses, 406: '参数错误.'},
    refused: '网络异常，请重试',
    withoutCode: '网络异常，请重试',
  },
} satisfies Partial<OwnOptions>;

export const GET: OperationOptions = {method: 'GET'};

/** The systems beside the gateway. Their callers tell of failures. */
export const planning = planningBackend({title: '大客 规划系统接口请求', ...usual});
// The gateway's system once more, for pages that tell of failures by themselves. It and the analysis have no lane before
// a release, and the analysis none of its own in tests.
export const sales = salesBackend({
  title: '大客 销售系统接口请求',
  testHost: settings.businessTestHost,
  testPrefix: '/apps/tamsk/request.ajax?path=',
  lanes: {test: settings.testLane},
  ...usual,
});
export const analysis = analysisBackend({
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
