import {DeviceUtils} from '@platform/device';
import {changeObjectItem} from '../session/storage';

export const HISTORY_ASYNC_STORAGE_NAME_SPACE = 'historyReportFerrixAsyncStorageNameSpace';

export type PastError = {time: string; errorType: string; errorMessage: string; release: string};

const MOST_KEPT = 50;

/** Stores the latest errors on the phone, the newest first, for the debug tools. */
export function rememberError({name, message}: {name: string; message: string}) {
  const time = new Date().toLocaleString('zh-CN');
  const entry = {time, errorType: name, errorMessage: message, release: DeviceUtils.getAppVersion()};
  const add = (past: readonly PastError[]) => [entry, ...past].slice(0, MOST_KEPT);
  changeObjectItem<readonly PastError[]>(HISTORY_ASYNC_STORAGE_NAME_SPACE, [], add).catch(() => {});
}
