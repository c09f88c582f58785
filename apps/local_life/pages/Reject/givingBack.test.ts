import {localSales} from '@library/shared/localLife';
import {expect, it, vi} from 'vitest';
import {waysBack} from './givingBack';

it('lists the reasons of every kind', async () => {
  const kinds = {a: {1: 'x', 2: 'y'}, b: {3: 'z'}, c: null};
  vi.spyOn(localSales, 'send').mockResolvedValueOnce({code: 1, data: kinds}).mockResolvedValueOnce({code: 1});
  expect(await waysBack.REJECT.loadReasons()).toEqual([
    {value: '1', name: 'x'},
    {value: '2', name: 'y'},
    {value: '3', name: 'z'},
  ]);
  expect(await waysBack.REJECT.loadReasons()).toEqual([]);
});

it('reads a bare list of reasons, takes an empty one for no answer, and fails with a refusal', async () => {
  const answer = (data: unknown) => ({data, status: 200}) as Awaited<ReturnType<typeof localSales.exchange>>;
  const tell = vi.spyOn(localSales, 'tell').mockImplementation(() => {});
  vi.spyOn(localSales, 'exchange')
    .mockResolvedValueOnce(answer(['已关店']))
    .mockResolvedValueOnce(answer([]))
    .mockResolvedValueOnce(answer({code: -1, msg: '无权限'}));
  const load = waysBack.RELEASE.loadReasons;
  expect(await load()).toEqual([{value: '已关店', name: '已关店'}]);
  expect(await load()).toBeUndefined();
  await expect(load()).rejects.toThrow('无权限');
  expect(tell).toHaveBeenCalledOnce();
});
