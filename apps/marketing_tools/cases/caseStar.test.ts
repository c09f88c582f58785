import {BackendFailure} from '@library/shared/http';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../api/client';
import {adCase} from './case.sample';
import {caseStar} from './caseStar';

it.each([
  ['sets', false, 'onMarked', {caseId: 800012, caseCategory: 3, itemId: '7300800012'}],
  ['takes back', true, 'onUnMarked', {caseIds: [800012], allUnmark: false}],
] as const)(
  '%s a star, and tells the page once the back end has done it',
  async (_what, remark, told, fields) => {
    const page = {onMarked: vi.fn(), onUnMarked: vi.fn()};
    const press = caseStar({asks: false, ...page});
    const say = vi.spyOn(Toast, 'error').mockReturnValue(1);
    const send = vi.spyOn(toolkit, 'send').mockRejectedValueOnce(new BackendFailure('refused', '操作太频繁'));
    press(adCase({id: 800011, remark}));
    await vi.waitFor(() => expect(say.mock.calls).toEqual([['操作太频繁']]));

    send.mockResolvedValue({data: null} as never);
    const one = adCase({id: 800012, itemId: '7300800012', remark});
    press(one);
    await vi.waitFor(() => expect(page[told].mock.calls).toEqual([[one]]));
    expect(send.mock.lastCall?.[1]).toEqual(fields);
  },
);
