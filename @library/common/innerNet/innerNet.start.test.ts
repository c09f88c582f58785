import {afterEach, beforeEach, expect, it, vi} from 'vitest';

type Answer = {after?: number; says?: unknown};

/** The back end answers one question after the other with these, and the last one from then on. */
async function askedOf(...answers: Answer[]) {
  vi.resetModules();
  const {fetchCaller} = await import('../http');
  const get = vi.spyOn(fetchCaller, 'get').mockImplementation(async () => {
    const {after = 10, says} = (answers.length > 1 ? answers.shift() : answers[0]) ?? {};
    await new Promise(resolve => setTimeout(resolve, after));
    if (!says) throw new Error('offline');
    return says as never;
  });
  return {get, ...(await import('.'))};
}

const inside = {innerNet: true, node: 'cn'};
const outside = {innerNet: false};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('takes no answer in time for no answer: keeps what it knows, counts the late one, and asks again soon', async () => {
  const {isInnerNet, checkInnerNetState, get} = await askedOf(
    {says: outside},
    {after: 2500, says: true},
    {},
    {says: {code: 0, data: false}},
  );
  const check = async () => {
    const answer = checkInnerNetState();
    await vi.advanceTimersByTimeAsync(2000);
    return answer;
  };
  expect(await check()).toBe(false);
  expect(await check()).toBe(false);
  expect(isInnerNet()).toBe(false);
  await vi.advanceTimersByTimeAsync(1500);
  expect(isInnerNet()).toBe(true);
  await vi.advanceTimersByTimeAsync(3000);
  expect(isInnerNet()).toBe(false);
  expect(get).toHaveBeenCalledTimes(4);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(get).toHaveBeenCalledTimes(4);
});

it('looks every second while somebody waits for the network', async () => {
  const {isInnerNet, watchInnerNet, get} = await askedOf({says: outside}, {}, {}, {}, {says: inside});
  const leave = watchInnerNet();
  await vi.advanceTimersByTimeAsync(3900);
  expect(isInnerNet()).toBe(false);
  await vi.advanceTimersByTimeAsync(300);
  expect(isInnerNet()).toBe(true);
  leave();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(get).toHaveBeenCalledTimes(6);
});

it('looks again as soon as the phone is in another network', async () => {
  const {isInnerNet, initInnerNetHelper} = await askedOf({says: inside}, {says: outside});
  initInnerNetHelper();
  await vi.advanceTimersByTimeAsync(100);
  dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(100);
  expect(isInnerNet()).toBe(false);
});

it('tells what waits for the network that it is back, though the phone is where it was', async () => {
  const {addReachedListener, initInnerNetHelper, checkInnerNetState} = await askedOf(
    {says: inside},
    {},
    {says: inside},
  );
  const hears = vi.fn();
  addReachedListener(hears);
  initInnerNetHelper();
  await vi.advanceTimersByTimeAsync(100);
  void checkInnerNetState();
  await vi.advanceTimersByTimeAsync(100);
  expect(hears).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(5000);
  expect(hears).toHaveBeenCalledOnce();
  hears.mockClear();
  dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(100);
  expect(hears).toHaveBeenCalled();
});

it('has failed loads repeated by the app itself, which never leads the user away from his page', async () => {
  const {addReachedListener, checkInnerNetState} = await askedOf({says: outside}, {says: inside});
  const {runsByItself} = await import('@library/core/byItself');
  const repeat = vi.fn(runsByItself);
  addReachedListener(repeat);
  for (let check = 0; check < 2; check += 1) {
    const answer = checkInnerNetState(true);
    await vi.advanceTimersByTimeAsync(100);
    await answer;
  }
  expect(repeat.mock.results).toEqual([expect.objectContaining({value: true})]);
});
