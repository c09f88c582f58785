import {afterEach, expect, it, vi} from 'vitest';
import {readFile, writeFile} from '.';

afterEach(() => vi.unstubAllGlobals());

it('stores a file while nothing can show it, and sees to that with the next one', async () => {
  const stored = new Map<string, Response>();
  const folder = {
    put: async (path: string, file: Response) => void stored.set(path, file),
    match: async (path: string) => stored.get(path)?.clone(),
  };
  const register = vi.fn().mockRejectedValueOnce(new TypeError('offline')).mockResolvedValue({});
  const serviceWorker = {register, ready: Promise.resolve({}), controller: {}};
  vi.stubGlobal('caches', {open: async () => folder});
  vi.stubGlobal('navigator', {serviceWorker});

  const content = await new Response('a picture').blob();
  await writeFile('/a.jpg', content);
  expect(await (await readFile('/a.jpg')).text()).toBe('a picture');
  await writeFile('/b.jpg', content);
  await writeFile('/c.jpg', content);

  expect(register).toHaveBeenCalledTimes(2);
});
