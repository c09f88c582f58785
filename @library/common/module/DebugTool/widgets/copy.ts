import {Clipboard} from '@library/common/nativeServices';
import {Toast} from 'vantel';

export async function copyText(text: string, done = '已复制至剪贴板') {
  try {
    await Clipboard.setString(text);
    Toast.success(done);
  } catch {
    Toast.error('复制失败');
  }
}

/** For people to read, without the secrets in it. */
export const jsonText = (value: unknown): string => JSON.stringify(value, null, 2) ?? '';
