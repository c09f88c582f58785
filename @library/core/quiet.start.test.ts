import {fetchFiles} from '@platform/bundleLoader/modules';
import {expect, it, vi} from 'vitest';
import appEventBus from './eventBus';
import {whenQuiet} from './quiet';

it('waits for the files of the first page and the answers that it asks for then', async () => {
  vi.useFakeTimers();
  let arrive = (_file: Response) => {};
  vi.stubGlobal('fetch', () => new Promise<Response>(resolve => (arrive = resolve)));
  const file = fetchFiles(['./card.js'], 'https://a.example/');
  const work = vi.fn();
  whenQuiet(work);
  await vi.advanceTimersByTimeAsync(30_000);
  arrive(new Response(''));
  await file;
  await vi.advanceTimersByTimeAsync(1000);
  appEventBus.emit('network-performance', {});
  await vi.advanceTimersByTimeAsync(1400);
  expect(work).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(work).toHaveBeenCalledOnce();
});
