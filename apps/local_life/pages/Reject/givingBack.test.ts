import {localSales} from '@library/shared/localLife';
import {expect, it, vi} from 'vitest';
import {knownReasons, loadReasons} from './givingBack';

it('lists the reasons of every kind, and forgets them only for an answer', async () => {
  const send = vi
    .spyOn(localSales, 'send')
    .mockResolvedValueOnce({code: 1, data: {a: {1: 'x', 2: 'y'}, b: {3: 'z'}, c: null}})
    .mockRejectedValueOnce(new Error('offline'));
  await loadReasons('REJECT');
  await expect(loadReasons('REJECT')).rejects.toThrow('offline');
  expect(knownReasons.value.REJECT).toEqual([
    {value: '1', name: 'x'},
    {value: '2', name: 'y'},
    {value: '3', name: 'z'},
  ]);
  send.mockResolvedValueOnce({code: 1});
  await loadReasons('REJECT');
  expect(knownReasons.value.REJECT).toEqual([]);
});

it('reads a bare list of reasons, keeps it when an empty one follows, and fails with a refusal', async () => {
  const answer = (data: unknown) => ({data, status: 200}) as Awaited<ReturnType<typeof localSales.exchange>>;
  const tell = vi.spyOn(localSales, 'tell').mockImplementation(() => {});
  vi.spyOn(localSales, 'exchange')
    .mockResolvedValueOnce(answer(['已关店']))
    .mockResolvedValueOnce(answer([]))
    .mockResolvedValueOnce(answer({code: -1, msg: '无权限'}));
  await loadReasons('RELEASE');
  await loadReasons('RELEASE');
  await expect(loadReasons('RELEASE')).rejects.toThrow('无权限');
  expect(tell).toHaveBeenCalledOnce();
  expect(knownReasons.value.RELEASE).toEqual([{value: '已关店', name: '已关店'}]);
});
