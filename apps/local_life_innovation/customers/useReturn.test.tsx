import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useReturn} from './useReturn';

it('tells once that the user is back from the page or the app that was opened for him', async () => {
  const tell = vi.fn();
  function Home() {
    const expectReturn = useReturn(tell);
    return <button onClick={expectReturn}>开通</button>;
  }
  const {next, back} = startHost({Home, Merchant: () => null});
  const visit = async () => {
    await next('Merchant');
    await back();
  };
  await visit();
  expect(tell).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('开通'));
  await visit();
  await visit();
  expect(tell).toHaveBeenCalledTimes(1);

  fireEvent.click(screen.getByText('开通'));
  const visibility = vi.spyOn(document, 'visibilityState', 'get');
  for (const state of ['hidden', 'visible'] as const) {
    visibility.mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  expect(tell).toHaveBeenCalledTimes(2);
});
