import {settings} from '@library/common/config';
import {BackendFailure, businessBackend, callbackClient} from '@library/shared/http';
import {salesToolsBackend} from '@library/shared/services/salesTools';

/** Of the session, and of rights: both are said in the same words, and no page changes. */
const NO_RIGHTS_CODES = [-101, -102];
const noRightsTexts = Object.fromEntries(NO_RIGHTS_CODES.map(code => [code, '权限校验失败']));

/** Learning materials, business cards, and what is shared of them. */
export const learning = salesToolsBackend({
  title: '营销宝典 接口请求',
  textFields: ['message', 'msg'],
  texts: {codes: noRightsTexts},
});

/** The user may not ask for that. */
export const lacksRights = (error: unknown) =>
  error instanceof BackendFailure && NO_RIGHTS_CODES.includes(Number(error.code));

/** Where pictures, videos and the customers' pages lie: beside the back end, wherever that is at the moment. */
export const ApiConfig = {
  getApiConfig: () => ({host: learning.address(''), isProd: learning.isProduction()}),
};

/** For callers that learn by callbacks how a request ended. Everybody else awaits `call(API.getVideoDetail, …)`. */
export const fetch = callbackClient(learning, {method: 'GET', rejects: true, keepsBody: true});

/** The portal's part of the sales tools, which answers in two ways. In tests the portal itself is asked. */
export const portal = businessBackend({
  title: '营销宝典 客户接口请求',
  host: settings.salesToolsHost,
  testHost: settings.portalTestHost,
  prefix: '/app_portal/backend',
  successCode: [0, 1],
  lanes: {test: {'x-use-quenby': '1'}, preRelease: settings.preReleaseLane},
  textFields: ['message', 'msg'],
});
