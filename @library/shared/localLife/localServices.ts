import {settings} from '@library/common/config';
import {type BackendOptions, businessBackend} from '@library/shared/http';

const common = {
  host: settings.localServicesHost,
  testHost: settings.localServicesTestHost,
  noRightsCodes: [-101],
  toastsRefusedRights: true,
  lanes: {test: settings.testLane, preRelease: settings.preReleaseLane || 'ppe_prod'},
  exactNumbers: true,
  texts: {
    refused: '接口异常',
    silentCodes: {[-101]: '权限校验失败，请重新登录'},
    withoutCode: '接口异常',
    offline: '网络异常, 请确保网络连接未断开',
    timeout: '网络异常，请求超时',
  },
} satisfies Partial<BackendOptions>;

/** A back end of local services. All of them word failures alike. */
export const localServicesBackend = (own: {title: string; prefix: string}) =>
  businessBackend({...common, ...own});

/** The back end for merchants and for the material in their shops. */
export const localServices = localServicesBackend({
  title: '物料接口请求',
  prefix: '/apps/locallife/backend',
});
