import {expect, it, vi} from 'vitest';
import {Clipboard} from './clipboard';

it('reports no second failure when the browser refuses a text that then turns out not to come', async () => {
  const lost = vi.fn();
  process.on('unhandledRejection', lost);
  vi.stubGlobal('ClipboardItem', Object);
  vi.stubGlobal('navigator', {clipboard: {write: () => Promise.reject(new Error('NotAllowedError'))}});
  let fail = (_reason: Error) => {};
  const text = new Promise<string>((_, reject) => (fail = reject));
  await expect(Clipboard.setString(text)).rejects.toThrow('NotAllowedError');
  fail(new Error('There is no link'));
  await new Promise(end => setTimeout(end));
  process.off('unhandledRejection', lost);
  vi.unstubAllGlobals();
  expect(lost).not.toHaveBeenCalled();
});
