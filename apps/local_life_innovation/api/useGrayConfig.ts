import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {bdApi, type GrayMap} from './bd';
import {reportMissing} from './reportMissing';

/** The features that are switched on for the user; `undefined` until they are loaded. */
export const useGrayConfig = () =>
  useRequest<GrayMap>({
    request: async () => (await call(bdApi.GetGrayConfig))?.grayMap ?? {},
    trigger: [],
    onError: error => reportMissing(error, {fromPage: '灰度配置获取失败', type: '获取灰度配置'}),
  }).data;
