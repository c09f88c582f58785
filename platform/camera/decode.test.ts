import {readFile} from 'node:fs/promises';
import {createRequire} from 'node:module';
import {expect, it, vi} from 'vitest';
import {readCode} from './decode';

it('loads the decoder again after a failed load', async () => {
  const decoder = await readFile(
    createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm'),
  );
  const load = vi
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      async () => new Response(new Uint8Array(decoder), {headers: {'content-type': 'application/wasm'}}),
    );
  vi.spyOn(console, 'error').mockReturnValue();
  const white = {width: 8, height: 8, data: new Uint8ClampedArray(256).fill(255)} as ImageData;
  load
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(readCode(white)).rejects.toThrow();
  expect(await readCode(white)).toBeUndefined();
});
