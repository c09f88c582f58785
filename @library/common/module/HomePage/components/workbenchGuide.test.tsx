import {act, fireEvent, render, renderHook, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import type {LayoutChangeEvent} from 'react-native';
import {Provider} from 'vantel';
import {useWorkbenchGuide} from './workbenchGuide';

type Measured = (x: number, y: number, width: number, height: number) => void;

it('points once, however often the tile moves while it is measured', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']});
  render(<Provider>{null}</Provider>);
  const measured: Measured[] = [];
  const target = {measureInWindow: (tell: Measured) => measured.push(tell)};
  const {result} = renderHook(() => useWorkbenchGuide({current: null}, async () => true));
  const move = async () => {
    result.current.watchTile({nativeEvent: {target}} as unknown as LayoutChangeEvent);
    await act(() => vi.advanceTimersByTimeAsync(500));
  };
  await move();
  await move();
  expect(measured).toHaveLength(2);
  await act(async () => {
    for (const tell of measured) tell(0, 0, 40, 40);
    await vi.advanceTimersByTimeAsync(100);
  });
  fireEvent.click(screen.getByText('我知道了'));
  await act(() => vi.advanceTimersByTimeAsync(500));
  expect(screen.queryByText('我知道了')).toBeNull();
  vi.useRealTimers();
});
