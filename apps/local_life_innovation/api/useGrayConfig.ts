import {call} from '@library/shared/http';
import {bdApi, type GrayMap} from './bd';
import {useUntilThere} from './useUntilThere';

const load = async (): Promise<GrayMap> => (await call(bdApi.GetGrayConfig))?.grayMap ?? {};
const missing = {fromPage: '灰度配置获取失败', type: '获取灰度配置'};

/** What is switched on for this user; nothing until that is known. */
export const useGrayConfig = () => useUntilThere(load, missing);
