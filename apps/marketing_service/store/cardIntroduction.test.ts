import {BackendFailure} from '@library/shared/http';
import {expect, it, vi} from 'vitest';
import {learning} from '../api/client';
import {store} from '.';
import {BusinessCardIntroductionActions} from './cardIntroduction';

it('gives each caller his own answer, also after a failure and when asked twice', async () => {
  const exchange = vi
    .spyOn(learning, 'exchange')
    .mockRejectedValueOnce(new BackendFailure('timeout', '网络异常，请求超时。'))
    .mockImplementation(
      async (_operation, fields) =>
        ({status: 200, data: {code: 1, data: fields}}) as Awaited<ReturnType<typeof learning.exchange>>,
    );
  const told: unknown[] = [];
  const ask = (targetId: string) =>
    store.dispatch(
      BusinessCardIntroductionActions.getShareUrl(
        {targetId, shareType: ' '},
        {
          success: ({data}) => told.push(data),
          error: ({message}) => told.push(message),
          complete: () => told.push('complete'),
        },
      ),
    );
  ask('1');
  await vi.waitFor(() => expect(told).toHaveLength(2));
  ask(' 2 ');
  ask('3');
  await vi.waitFor(() => expect(told).toHaveLength(6));
  // Without blanks, and without what says nothing.
  expect(told).toEqual([
    '网络异常，请求超时。',
    'complete',
    {targetId: '2'},
    'complete',
    {targetId: '3'},
    'complete',
  ]);
  expect(exchange).toHaveBeenCalledTimes(3);
});
