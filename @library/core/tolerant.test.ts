import {expect, it, vi} from 'vitest';
import {pollingToDo} from './pollingToDo';
import {safeRegExpTest, safetyParse, safetyStringify} from './tolerant';

it('survives what it can not read', () => {
  const circle: {self?: unknown} = {};
  circle.self = circle;
  expect([safeRegExpTest('[', 'a'), safeRegExpTest('^a', 'ab')]).toEqual([false, true]);
  expect([safetyStringify('a'), safetyStringify({a: 1}), safetyStringify(circle)]).toEqual([
    'a',
    '{"a":1}',
    '{}',
  ]);
  expect([safetyParse('{"a":1}'), safetyParse('x'), safetyParse([1])]).toEqual([{a: 1}, {}, [1]]);
});

it('asks until it has an answer, or until time is up', async () => {
  vi.useFakeTimers();
  const answers = vi
    .fn()
    .mockReturnValueOnce(0)
    .mockRejectedValueOnce(new Error('offline'))
    .mockReturnValue(2);
  const found = pollingToDo<number>(answers, Boolean, 100, 1000);
  await vi.advanceTimersByTimeAsync(250);
  expect(await found).toBe(2);
  const nothing = pollingToDo<number>(() => 0, Boolean, 100, 1000, false);
  await vi.advanceTimersByTimeAsync(1000);
  expect(await nothing).toBeNull();
});
