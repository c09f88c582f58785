import {isRecord} from '@library/core/isRecord';
import {DeviceUtils} from '@platform/device';

const STORAGE_KEY = 'PERMISSION_INFO_STORAGE_KEY';

export type AskTimes = Record<string, {lastTime: number}>;

let known: AskTimes | undefined;

const isTime = (entry: [string, unknown]): entry is [string, {lastTime: number}] =>
  isRecord(entry[1]) && typeof entry[1]['lastTime'] === 'number';

function parse(text: string): AskTimes {
  try {
    const stored: unknown = JSON.parse(text);
    return isRecord(stored) ? Object.fromEntries(Object.entries(stored).filter(isTime)) : {};
  } catch (error) {
    console.error('DeviceUtils.getStorage error:', error);
    return {};
  }
}

/**
 * The times at which the app last asked for each permission. `undefined` if they can't be read: then they must not be
 * written either.
 */
export async function readAskTimes(): Promise<AskTimes | undefined> {
  if (known) return known;
  try {
    const text = await DeviceUtils.getStorage(STORAGE_KEY);
    // Another call may have read and changed them meanwhile.
    return (known ??= text ? parse(text) : {});
  } catch (error) {
    console.error('DeviceUtils.getStorage error:', error);
    return undefined;
  }
}

export const writeAskTimes = (times: AskTimes) =>
  DeviceUtils.setStorage(STORAGE_KEY, JSON.stringify(times)).catch(() => {});
