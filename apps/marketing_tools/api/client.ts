import {settings} from '@library/common/config';
import {DeviceUtils} from '@library/common/nativeServices';
import {callbackClient} from '@library/shared/http';
import {salesToolsBackend} from '@library/shared/services/salesTools';
import {placeOfToolkit} from './globalApiConfig';

/** The back end of the sales tools, of which the toolkit is the largest part. */
export const toolkit = salesToolsBackend({
  title: '工具包 接口请求',
  body: 'form',
  lanes: {preRelease: settings.preReleaseLane},
  textFields: ['message', 'msg'],
  texts: {silentCodes: {[-101]: '-101权限校验失败。', [-102]: '您没有工具包权限，请联系管理员。'}},
  movedTo: placeOfToolkit,
  prepare: fields => ({...fields, version: DeviceUtils.getAppVersion()}),
});

/** For callers that want the result by callbacks. All others await `call(API.markCase, …)`. */
export const fetch = callbackClient(toolkit, {paramsType: 'form-data'});
