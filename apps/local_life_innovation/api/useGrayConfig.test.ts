import {BackendFailure} from '@library/shared/http';
import {act, renderHook} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {bdApi} from './bd';
import {useGrayConfig} from './useGrayConfig';

it('learns what is switched on when the network is back', async () => {
  vi.spyOn(bdApi.GetGrayConfig.backend, 'send')
    .mockRejectedValueOnce(new BackendFailure('status', '服务器异常'))
    .mockResolvedValue({data: {grayMap: {feedback_v1: true}}} as never);
  const {result} = renderHook(useGrayConfig);
  await act(async () => {});
  expect(result.current).toBeUndefined();
  await act(async () => retryFailedLoads());
  expect(result.current).toEqual({feedback_v1: true});
});
