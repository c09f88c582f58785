import {settings as hostSettings} from '@library/common/config';
import {type BackendOptions, businessBackend, systems, usualTexts} from '@library/shared/http';
import {planningBackend} from '@library/shared/services/planning';
import {salesHosts} from './hosts';

const usual = {
  // Some of the analyses take their time; but a lost answer must not keep a list loading for ever.
  timeout: 60_000,
  lastGoodStatus: 299,
  textFields: ['msg', 'message'],
  texts: {
    statuses: {...usualTexts.statuses, 406: '参数错误.'},
    refused: '网络异常，请重试',
    withoutCode: '网络异常，请重试',
  },
} satisfies Partial<BackendOptions>;

const system = (title: string, options: Pick<BackendOptions, 'successCode' | 'lanes'>) =>
  businessBackend({title: `大客 ${title}接口请求`, ...salesHosts, ...usual, ...options});

const anyLane = {'x-use-quenby': 1};

/** For the systems beside the gateway. Failures reject, and their callers tell of them. */
export const {request, requestWrapper} = systems([
  ['/apps/planning/backend', planningBackend({title: '大客 规划系统接口请求', ...usual})],
  ['/apps/tamsk', system('销售系统', {successCode: 200, lanes: {test: hostSettings.testLane}})],
  ['/apps/business_analysis', system('经营分析', {successCode: 200, lanes: {test: anyLane}})],
  ['/dornick/backend', system('账户系统', {lanes: {test: anyLane, preRelease: {'x-use-ppe': 1}}})],
]);
