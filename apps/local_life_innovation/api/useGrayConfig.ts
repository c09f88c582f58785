import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {bdApi, type GrayMap} from './bd';
import {reportMissing} from './reportMissing';

async function load(): Promise<GrayMap | undefined> {
  try {
    return (await call(bdApi.GetGrayConfig))?.grayMap ?? {};
  } catch (error) {
    reportMissing(error, {fromPage: '灰度配置获取失败', type: '获取灰度配置'});
    return undefined;
  }
}

/** What is switched on for this user; nothing until that is known. */
export const useGrayConfig = () => useRequest({request: load, defaultData: undefined, trigger: []}).data;
