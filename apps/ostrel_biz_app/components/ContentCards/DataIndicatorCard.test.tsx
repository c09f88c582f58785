import {BackendFailure, fetchCaller} from '@library/common/http';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {store} from '../../store';
import {dataBoardActions} from '../../store/dataBoard';
import {DataIndicatorCard} from './DataIndicatorCard';

const config = {name: '', code: '', title: '数据', dataConfig: {method: 'get', url: '/figures'}};

it('says from when the figures are if the back end refuses newer ones, also while the user tries again', async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 10, 59, 30)});
  const ask = vi
    .spyOn(fetchCaller, 'get')
    .mockResolvedValueOnce([[{label: '消耗', value: '609万', type: 1}]]);
  render(<DataIndicatorCard config={config as never} />, {wrapper: InHost});
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  await pass(100);
  screen.getByText('609');

  ask.mockRejectedValue(new BackendFailure('refused', '系统繁忙'));
  await pass(60_000);
  act(() => void store.dispatch(dataBoardActions.updateRefreshTag()));
  await pass(10_000);
  expect(ask.mock.calls.length).toBeGreaterThan(1);
  screen.getByText('更新失败，仍有今天 10:59的内容');
  ask.mockReturnValue(new Promise(() => {}));
  fireEvent.click(screen.getByText('重试'));
  await pass(1000);
  screen.getByText('609');
});
