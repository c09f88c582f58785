import {expect, it, vi} from 'vitest';
import {BackgroundUpdateModule} from './installer';

it('gives up a download in which nothing has come for half a minute', async () => {
  vi.useFakeTimers();
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (_link, options) => {
    const body = new ReadableStream({
      start(stream) {
        for (const at of [0, 20_000, 40_000]) setTimeout(() => stream.enqueue(new Uint8Array(1)), at);
        options?.signal?.addEventListener('abort', () => stream.error(options.signal?.reason));
      },
    });
    return new Response(body);
  });
  let outcome = 'waits';
  BackgroundUpdateModule.versionUpdate('/pellumo.apk', '2').catch(() => (outcome = 'gave up'));
  await vi.advanceTimersByTimeAsync(69_000);
  expect(outcome).toBe('waits');
  await vi.advanceTimersByTimeAsync(1000);
  expect(outcome).toBe('gave up');
});
