import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {opportunityApis} from '../../api';
import {ScheduleAssociation} from './ScheduleAssociation';

it('closes once its schedules are linked, also if another page lies over it by then', async () => {
  const schedules = ['开屏排期', '夏季排期', '贴纸排期'].map((cartName, at) => ({
    cartId: 6 + at,
    cartName,
    money: 100,
  }));
  const suggest = vi.spyOn(opportunityApis, 'suggestCartList').mockResolvedValue(schedules);
  let answer = () => {};
  const link = vi
    .spyOn(opportunityApis, 'opportunityRelateScheduleList')
    .mockReturnValue(new Promise(resolve => (answer = () => resolve(undefined as never))));
  const host = startHost({Detail: () => <p>商机详情</p>, ScheduleAssociation, Above: () => null});
  await host.next('ScheduleAssociation', {opportunityPk: 1, customerId: 2, customerName: '晨光面馆'});
  fireEvent.click(await screen.findByText('请选择排期'));
  fireEvent.click(await screen.findByText('夏季排期'));
  fireEvent.click(screen.getByText('确认'));
  await act(async () => fireEvent.click(screen.getByText('提交')));
  expect(suggest.mock.lastCall).toEqual([{customerId: 2, keyword: ''}]);
  expect(link.mock.calls).toEqual([[{opportunityPk: 1, cartIds: [7]}]]);
  await host.next('Above');
  await act(async () => answer());
  await host.back();
  await waitFor(() => expect(screen.queryByText('关联排期')).toBeNull());
});

it('searches again for the same word, as a schedule may have been made meanwhile', async () => {
  const suggest = vi.spyOn(opportunityApis, 'suggestCartList').mockResolvedValue([]);
  const host = startHost({Detail: () => null, ScheduleAssociation});
  await host.next('ScheduleAssociation', {opportunityPk: 1, customerId: 2, customerName: '晨光面馆'});
  fireEvent.click(await screen.findByText('请选择排期'));
  const field = await screen.findByPlaceholderText('搜索排期名称或ID');
  const search = () => act(async () => void fireEvent.keyDown(field, {key: 'Enter'}));
  fireEvent.change(field, {target: {value: '夏季'}});
  await search();
  await screen.findByText('暂无数据');

  suggest.mockResolvedValue([{cartId: 7, cartName: '夏季排期', money: 100}] as never);
  await search();
  await screen.findByText('夏季排期');
});

it('offers schedules with their whole names, whose ends tell one from another', async () => {
  const schedule = {cartId: 7, cartName: '晴川（武汉）便民生活服务连锁有限公司夏季开屏排期', money: 100};
  vi.spyOn(opportunityApis, 'suggestCartList').mockResolvedValue([schedule] as never);
  const host = startHost({Detail: () => null, ScheduleAssociation});
  await host.next('ScheduleAssociation', {opportunityPk: 1, customerId: 2, customerName: '晨光面馆'});
  fireEvent.click(await screen.findByText('请选择排期'));
  expect(getComputedStyle(await screen.findByText(schedule.cartName)).whiteSpace).toBe('pre-wrap');
});
