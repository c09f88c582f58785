import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import type {FutureOrderRow} from '../../api';
import {figureColumns} from '../../components/tables/columns';
import {OrderTable} from './OrderTable';

const {money} = figureColumns<FutureOrderRow>();
const columns = [{...money(['未来7天结算', 87], 'next7DayAmount'), sortabled: true, sorter: true}];

it('finds and sorts the rows of an answer itself', async () => {
  const rows = [
    {name: '乙店', next7DayAmount: 20},
    {name: '甲店 东', next7DayAmount: null},
    {name: '丙店', next7DayAmount: 10},
    {name: null, next7DayAmount: 5},
  ];
  const ask = vi.fn(async () => ({amountVOList: rows}));
  render(<OrderTable api={ask} fields={{chooseSalesId: 7}} columnsOf={() => columns} />, {wrapper: Provider});
  await screen.findByText('乙店');
  const names = () => screen.getAllByText(/^.店/).map(({textContent}) => textContent);
  const orders = ['乙店,甲店 东,丙店', '丙店,乙店,甲店 东', '乙店,丙店,甲店 东', '乙店,甲店 东,丙店'];
  for (const [at, order] of orders.entries()) {
    if (at > 0) fireEvent.click(screen.getByText('未来7天结算'));
    expect(names().join()).toBe(order);
  }

  fireEvent.click(screen.getByText('客户'));
  await screen.findByText('乙店');
  const search = (value: string) =>
    fireEvent.change(screen.getByPlaceholderText('请输入客户名称'), {target: {value}});
  search('  ');
  expect(names()).toHaveLength(3);
  search(' 丙店 ');
  expect(screen.queryByText('乙店')).toBeNull();
  // The search is for customers only.
  fireEvent.click(screen.getByText('任务类型', {selector: '[role=tab] *'}));
  await screen.findByText('乙店');
  expect(ask.mock.calls).toEqual([
    [{chooseSalesId: 7, dimension: 1}, expect.anything()],
    [{chooseSalesId: 7, dimension: 3}, expect.anything()],
    [{chooseSalesId: 7, dimension: 1}, expect.anything()],
  ]);
});
