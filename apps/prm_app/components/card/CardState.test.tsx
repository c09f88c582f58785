import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {expect, it, vi} from 'vitest';
import {CardState} from './CardState';
import {HomeCardFrame} from './HomeCardFrame';
import {ChoiceContext, useCardRequest} from './useCardRequest';

const fields = {deptId: 1};

function Card({ask}: {ask: () => Promise<string>}) {
  const {data, ...state} = useCardRequest(ask, fields);
  return (
    <HomeCardFrame name="实时消耗" code="x">
      <CardState {...state}>
        <Text>{data}</Text>
      </CardState>
    </HomeCardFrame>
  );
}

it('keeps old figures on the screen while the user tries again', async () => {
  vi.useFakeTimers();
  const ask = vi
    .fn<() => Promise<string>>()
    .mockResolvedValueOnce('609')
    .mockRejectedValue(new Error('offline'));
  const cardAfter = (choice: number) => (
    <ChoiceContext value={choice}>
      <Card ask={ask} />
    </ChoiceContext>
  );
  const {rerender} = render(cardAfter(0), {wrapper: InHost});
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  await pass(10);
  rerender(cardAfter(1));
  await pass(10);
  await pass(7000);
  ask.mockReturnValue(new Promise(() => {}));
  fireEvent.click(screen.getByText('重试'));
  await pass(1000);
  screen.getByText('609');
  expect(screen.queryByText('加载中...')).toBeNull();
});
