import {call} from '@library/shared/http';
import {bdApi, type GrayMap} from './bd';
import {useUntilThere} from './useUntilThere';

const load = async (): Promise<GrayMap> => (await call(bdApi.GetGrayConfig))?.grayMap ?? {};
const missing = {fromPage: '灰度配置获取失败', type: '获取灰度配置'};

/** The features that are switched on for the user; `undefined` until they are loaded. */
export const useGrayConfig = () => useUntilThere(load, missing);
