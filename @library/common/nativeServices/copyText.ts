import {Clipboard} from '@platform/clipboard';
import {Toast} from 'vantel';

/** Puts a text on the clipboard, and says whether that worked. */
export async function copyText(text: string, done = '已复制至剪贴板') {
  try {
    await Clipboard.setString(text);
    Toast.success(done);
  } catch {
    Toast.error('复制失败');
  }
}
