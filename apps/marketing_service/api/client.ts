import {settings} from '@library/common/config';
import {BackendFailure, businessBackend, callbackClient} from '@library/shared/http';
import {salesToolsBackend} from '@library/shared/services/salesTools';

/** Refusals for lack of a session or of rights. Both have the same text, and leave the user on his page. */
const NO_RIGHTS_CODES = [-101, -102];
const noRightsTexts = Object.fromEntries(NO_RIGHTS_CODES.map(code => [code, '权限校验失败']));

/** The back end for learning materials, business cards and shares. */
export const learning = salesToolsBackend({
  title: '营销宝典 接口请求',
  successCode: 1,
  textFields: ['message', 'msg'],
  texts: {codes: noRightsTexts},
});

/** Whether a request was refused for lack of rights. */
export const lacksRights = (error: unknown) =>
  error instanceof BackendFailure && NO_RIGHTS_CODES.includes(Number(error.code));

/** The address of pictures, videos and customers' pages, which is that of the back end in the current environment. */
export const ApiConfig = {
  getApiConfig: () => ({host: learning.address(''), isProd: learning.isProduction()}),
};

/** For callers that want the result by callbacks. All others await `call(API.getVideoDetail, …)`. */
export const fetch = callbackClient(learning, {method: 'GET', rejects: true, keepsBody: true});

/** The portal's part of the sales tools, which has two codes for success. Tests use the portal's own host. */
export const portal = businessBackend({
  title: '营销宝典 客户接口请求',
  host: settings.salesToolsHost,
  testHost: settings.portalTestHost,
  prefix: '/app_portal/backend',
  successCode: [0, 1],
  lanes: {test: {'x-use-quenby': '1'}, preRelease: settings.preReleaseLane},
  textFields: ['message', 'msg'],
});
