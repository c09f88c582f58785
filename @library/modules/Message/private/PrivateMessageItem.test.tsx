import {act, render, screen} from '@testing-library/react';
import {memo} from 'react';
import {expect, it, vi} from 'vitest';
import {PrivateMessageItem} from './PrivateMessageItem';

it('says the next morning that a message is of yesterday, in a list that draws its rows once', () => {
  vi.useFakeTimers({now: new Date('2024-05-15T23:00:00')});
  const lastActiveTime = new Date('2024-05-15T17:20:00').getTime();
  const Row = memo(() => <PrivateMessageItem conversation={{clientId: 'a', lastActiveTime}} />);
  render(<Row />);
  expect(screen.getByText('下午 05:20')).toBeTruthy();
  act(() => vi.advanceTimersByTime(2 * 3600_000));
  expect(screen.getByText('昨天')).toBeTruthy();
});
