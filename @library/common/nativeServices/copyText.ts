import {Clipboard} from '@platform/clipboard';
import {Toast} from 'vantel';

/**
 * Copies a text, and tells the user whether that has worked. The result tells the caller. If the text is a promise that
 * fails, its maker has to tell the user.
 */
export async function copyText(text: string | Promise<string>, done = '已复制至剪贴板', failed = '复制失败') {
  const isCopied = Clipboard.setString(text).then(
    () => true,
    () => false,
  );
  await text;
  if (await isCopied) Toast.success(done);
  else Toast.error(failed);
  return isCopied;
}
