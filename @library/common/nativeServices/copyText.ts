import {Clipboard} from '@platform/clipboard';
import {Toast} from 'vantel';

/**
 * Puts a text on the clipboard, and tells the user and its caller whether that worked. Whoever makes a text tells when
 * there will be none.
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
