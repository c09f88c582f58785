import {expect, it, vi} from 'vitest';
import {fetchFiles} from './modules';

it('asks the server for a file that the browser remembers as missing', async () => {
  const browser = async (_url: string, {cache}: RequestInit) =>
    new Response('', {status: cache === 'reload' ? 200 : 404});
  vi.stubGlobal('fetch', browser);
  await expect(fetchFiles(['./card.js'], 'https://a.example/')).resolves.toBeUndefined();
  vi.unstubAllGlobals();
});
