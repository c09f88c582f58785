import {settings} from '@library/common/config';
import {DeviceUtils} from '@library/common/nativeServices';
import {businessBackend, callbackClient} from '@library/shared/http';
import {placeOfToolkit} from './globalApiConfig';

/** The sales tools, of which the toolkit is the largest part. */
export const toolkit = businessBackend({
  title: '工具包 接口请求',
  host: settings.salesToolsHost,
  testHost: settings.salesToolsTestHost,
  successCode: [1, 200],
  method: 'GET',
  body: 'form',
  lanes: {preRelease: settings.preReleaseLane},
  textFields: ['msg', 'message'],
  texts: {silentCodes: {[-101]: '-101权限校验失败。', [-102]: '您没有工具包权限，请联系管理员。'}},
  movedTo: placeOfToolkit,
  prepare: fields => ({...fields, version: DeviceUtils.getAppVersion()}),
});

/** For callers that learn by callbacks how a request ended. Everybody else awaits `call(API.markCase, …)`. */
export const fetch = callbackClient(toolkit, {paramsType: 'form-data'});
