import {BackendFailure} from '@library/shared/http';
import {act, renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {bdApi} from './bd';
import {useGrayConfig} from './useGrayConfig';

it('learns what is switched on as soon as that can be told', async () => {
  vi.useFakeTimers();
  vi.spyOn(bdApi.GetGrayConfig.backend, 'send')
    .mockRejectedValueOnce(new BackendFailure('status', '服务器异常'))
    .mockResolvedValue({data: {grayMap: {feedback_v1: true}}} as never);
  const {result} = renderHook(useGrayConfig);
  await act(() => vi.advanceTimersByTimeAsync(14_000));
  expect(result.current).toBeUndefined();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(result.current).toEqual({feedback_v1: true});
});
