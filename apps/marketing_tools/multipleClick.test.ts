import {expect, it, vi} from 'vitest';
import {multipleClick} from './multipleClick';

it('acts after one tap and so many others within the time, and then begins anew', () => {
  vi.useFakeTimers();
  const action = vi.fn();
  const tap = multipleClick(action, 1000, 2);
  const actionsAfter = [0, 400, 700, 0, 0, 0].map(wait => {
    vi.advanceTimersByTime(wait);
    tap();
    return action.mock.calls.length;
  });
  expect(actionsAfter).toEqual([0, 0, 0, 0, 1, 1]);
});
