import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {act, renderHook, screen} from '@testing-library/react';
import {expect, it} from 'vitest';
import {newRow, newSameCustomer, SUBJECT} from './model';
import {sameCustomers, useKeptTrademarks, useSameCustomer} from './useSameCustomer';

const open = async () => {
  await sameCustomers.ready();
  return renderHook(() => useSameCustomer('new', newSameCustomer), {wrapper: InHost});
};

it('keeps links while they are typed, and pictures by their ids, until they are saved', async () => {
  const before = await open();
  const form = before.result.current;
  const link = newRow({promotion_link: '', domain_url: ''});
  form.set({
    promotion_type: SUBJECT.OTHER,
    promotion_name: '小吃王',
    substitute_entrustments: [{brume_id: 'b1', uri: 'file:1'}],
    uploads: {running: 1, failed: 1},
    promotion_link_domains: [link],
  });
  await act(async () => link.form.set({promotion_link: 'a.example'}));
  await act(async () => appEventBus.resetStore());
  before.unmount();

  const after = await open();
  await screen.findByText('有2张图片未上传，请重新添加');
  const again = after.result.current;
  expect(again.get('promotion_name')).toBe('小吃王');
  expect(again.get('substitute_entrustments')).toEqual([
    {brume_id: 'b1', uri: expect.stringContaining('brume_id=b1')},
  ]);
  const [row] = again.get('promotion_link_domains');
  expect(row?.form.values()).toEqual({promotion_link: 'a.example', domain_url: ''});
  await act(async () => sameCustomers.forget('new'));
  await act(async () => appEventBus.resetStore());
  after.unmount();
  expect((await open()).result.current.get('promotion_name')).toBe('');
});

it('keeps trademarks, and tells which of their pictures are missing', async () => {
  const openTrademarks = async () => {
    await sameCustomers.ready();
    return renderHook(() => useKeptTrademarks('new', []), {wrapper: InHost});
  };
  const before = await openTrademarks();
  await act(async () => before.result.current[1]([{registration_name: '小吃王'}], 1));
  await act(async () => appEventBus.resetStore());
  before.unmount();
  const after = await openTrademarks();
  await screen.findByText('有1张图片未上传，请重新添加');
  expect(after.result.current[0]).toEqual([{registration_name: '小吃王'}]);
});
