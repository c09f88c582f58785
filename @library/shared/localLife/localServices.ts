import {settings} from '@library/common/config';
import {businessBackend} from '@library/shared/http';

/** The merchants of the local services, and the material in their shops. */
export const localServices = businessBackend({
  title: '物料接口请求',
  host: settings.localServicesHost,
  testHost: settings.localServicesTestHost,
  prefix: '/apps/locallife/backend',
  noRightsCodes: [-101],
  tellsNoRights: true,
  lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
  exactNumbers: true,
  texts: {
    refused: '接口异常',
    silentCodes: {[-101]: '权限校验失败，请重新登录'},
    withoutCode: '接口异常',
    offline: '网络异常, 请确保网络连接未断开',
    timeout: '网络异常，请求超时',
  },
});
