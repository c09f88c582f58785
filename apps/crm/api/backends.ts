import {settings as hostSettings} from '@library/common/config';
import {crmGateway} from '@library/common/services/crmGateway';
import {type BackendFailure, businessBackend, hostTexts} from '@library/shared/http';
import {settings} from '../settings';
import {showComplianceNotice} from './complianceNotice';

/** The reasons of a refusal, and the address for an objection to it. */
export type RefusalData = {judge_messages?: readonly string[]; appeal_url?: string};

function tellForbidden({code, data}: BackendFailure): boolean {
  if (Number(code) !== settings.sanctionsCode) return false;
  const {appeal_url} = (data ?? {}) as RefusalData;
  showComplianceNotice(typeof appeal_url === 'string' ? appeal_url : undefined);
  return true;
}

const common = {
  lanes: {preRelease: hostSettings.preReleaseLane},
  /** Failures of calls without `quiet` are told by these toasts, so pages need no text for them. */
  toasts: ['refused', 'status', 'offline', 'timeout'],
  tellsItself: tellForbidden,
  textFields: ['msg', 'message', 'errMsg'],
  texts: hostTexts,
} as const;

/** The back end for customers, their reports, relation groups and accounts. */
export const customers = businessBackend({
  title: 'CRM 客户接口请求',
  host: settings.in('production').customerHost,
  testHost: settings.in('test').customerHost,
  prefix: '/apps/customer/backend',
  // Some of the company's back ends say 0 for success, others 200.
  successCode: [0, 200],
  ...common,
});

/** The back end for the user, uploads and costs. */
export const gateway = crmGateway({title: 'CRM 接口请求', ...common});
