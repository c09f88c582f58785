import {InHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {act, fireEvent, renderHook, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useClaim} from './useClaim';

it('tells who has claimed a lead, but got no answer, that it is his', async () => {
  const sent: string[] = [];
  vi.spyOn(localServices, 'send').mockImplementation(async ({path}) => {
    sent.push(path);
    if (path.endsWith('/bulkClaim')) throw new BackendFailure('timeout', '网络异常，请求超时。');
    return {data: {items: [{leadId: 760_001}]}};
  });
  const {result} = renderHook(useClaim, {wrapper: InHost});
  act(() => void result.current({leadId: 760_001, poiName: '晨光米线'}));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText(/认领成功/);
  expect(sent).toEqual(['/app/lead/bulkClaim', '/app/lead/privateSea']);
});
