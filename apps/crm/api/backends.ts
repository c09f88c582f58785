import {settings as hostSettings} from '@library/common/config';
import {type BackendFailure, businessBackend} from '@library/shared/http';
import {settings} from '../settings';
import {showComplianceNotice} from './complianceNotice';

/** Of a customer whom sanctions or export controls forbid. */
const FORBIDDEN = 7080;

function tellForbidden({code, data}: BackendFailure): boolean {
  if (Number(code) !== FORBIDDEN) return false;
  const {appeal_url} = (data ?? {}) as {appeal_url?: unknown};
  showComplianceNotice(typeof appeal_url === 'string' ? appeal_url : undefined);
  return true;
}

const common = {
  lanes: {preRelease: hostSettings.preReleaseLane},
  /** Pages whose calls aren't quiet say nothing of a failure themselves. */
  toasts: ['refused', 'status', 'offline', 'timeout'],
  tellsItself: tellForbidden,
  texts: {
    statuses: {
      401: '尚未登录,请登录后访问.',
      403: '请求的资源禁止访问.',
      404: '请求的资源不存在.',
      405: '非法请求被禁止.',
    },
    callerStatus: '抱歉，系统异常(%).',
    serverStatus: '服务器异常。',
  },
} as const;

/** Customers, their reports, relation groups and accounts. */
export const customers = businessBackend({
  title: 'CRM 客户接口请求',
  host: settings.in('production').customerHost,
  testHost: settings.in('test').customerHost,
  prefix: '/apps/customer/backend',
  ...common,
});

/** The sales system's gateway, which takes the operation's path as a parameter: the user, uploads and costs. */
export const gateway = businessBackend({
  title: 'CRM 接口请求',
  host: hostSettings.crmGateway,
  testHost: hostSettings.crmTestGateway,
  prefix: '?path=',
  successCode: 200,
  ...common,
});
