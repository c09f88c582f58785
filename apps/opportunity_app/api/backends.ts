import {settings} from '@library/common/config';
import {type OwnOptions, usualTexts} from '@library/shared/http';
import {planningBackend, planningLanes} from '@library/shared/services/planning';
import {salesBackend} from '@library/shared/services/sales';

const NO_ANSWER = '网络异常';
const UNEXPLAINED = '网络异常，请重试';

/** Only the texts of failures, no toasts: the pages show what has failed. */
const words = {
  lastGoodStatus: 299,
  // Some lists and saves take their time; but a lost answer must not keep a page loading for ever.
  timeout: 60_000,
  client: {withCredentials: true},
  texts: {
    statuses: {...usualTexts.statuses, 406: '参数错误.'},
    refused: UNEXPLAINED,
    withoutCode: UNEXPLAINED,
    offline: NO_ANSWER,
    timeout: NO_ANSWER,
    lost: NO_ANSWER,
  },
} satisfies Partial<OwnOptions>;

export const planning = planningBackend({title: '商机规划 接口请求', ...words});

/** In tests, too, it stands beside the planning system. */
export const gateway = salesBackend({
  title: '商机销售系统 接口请求',
  testHost: settings.businessTestHost,
  testPrefix: '/apps/tamsk/request.ajax?path=',
  lanes: planningLanes,
  ...words,
});
