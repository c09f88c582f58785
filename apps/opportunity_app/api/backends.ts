import {settings} from '@library/common/config';
import {type BackendOptions, businessBackend, usualTexts} from '@library/shared/http';

const NO_ANSWER = '网络异常';
const UNEXPLAINED = '网络异常，请重试';

/** Both stand on the sales platform. The pages say what failed, so nothing else is shown. */
const onSalesHost = (options: Pick<BackendOptions, 'title' | 'prefix' | 'successCode'>) =>
  businessBackend({
    host: settings.salesHost,
    testHost: settings.businessTestHost,
    lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
    lastGoodStatus: 299,
    texts: {
      statuses: {...usualTexts.statuses, 406: '参数错误.'},
      refused: UNEXPLAINED,
      withoutCode: UNEXPLAINED,
      offline: NO_ANSWER,
      timeout: NO_ANSWER,
      lost: NO_ANSWER,
    },
    ...options,
  });

export const planning = onSalesHost({
  title: '商机规划 接口请求',
  prefix: '/apps/planning/backend',
  successCode: 0,
});

/** The sales system takes the operation's path as a parameter. */
export const gateway = onSalesHost({
  title: '商机销售系统 接口请求',
  prefix: '/apps/tamsk/request.ajax?path=',
  successCode: 200,
});
