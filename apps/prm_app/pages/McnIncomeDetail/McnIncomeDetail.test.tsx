import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import type {IncomeQuery, RealtimeIncomeRow} from '../../api';
import {figureColumns} from '../../components/tables/columns';
import {IncomeBreakdown, useIncome} from './IncomeBreakdown';
import {incomeTable} from './incomeTable';

type Answer = {list: readonly RealtimeIncomeRow[]};

const {ratio} = figureColumns<RealtimeIncomeRow>();
const ask = vi.fn<(fields: IncomeQuery) => Promise<Answer>>();
const table = incomeTable({
  api: ask,
  rowsOf: ({list}: Answer) => list,
  columns: [{...ratio(['昨日环比', 80], 'yesterdayAmountQoq'), sortabled: true}],
});
const Income = () => <IncomeBreakdown income={useIncome(table, {deptId: 1})} />;

const answer = (name: string, length = 1): Answer => ({
  list: Array.from({length}, (_, at) => ({id: 70 + at, name: at === 0 ? name : `${name}${at}`})),
});
const seeAsked = (fields: object) =>
  vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({deptId: 1, ...fields}, expect.anything()));

it('leads from a salesperson to his institutions and their creators, without what the first table looks for', async () => {
  ask.mockImplementation(async ({dimension}) => answer(`第${dimension}`, 150));
  render(<Income />, {wrapper: Provider});
  await screen.findByText('第2');
  expect([screen.queryByLabelText('第2明细'), screen.queryByText('第2100')]).toEqual([null, null]);

  fireEvent.click(screen.getByText('昨日环比'));
  const sort = {sortBy: 'yesterdayAmountQoq', sortType: 'ASCEND'};
  await seeAsked({dimension: 2, ...sort});
  fireEvent.click(screen.getByText('销售'));
  await seeAsked({dimension: 4, ...sort});

  fireEvent.click(await screen.findByLabelText('第4明细'));
  await seeAsked({dimension: 8, channelSalesId: 70});
  fireEvent.click(await screen.findByLabelText('第8明细'));
  await seeAsked({dimension: 7, channelSalesId: 70, mcnPgcName: '第8'});
  await screen.findByText('达人名称');
  expect(screen.queryByLabelText('第7明细')).toBeNull();
});

it('leads nowhere from a row whose name the back end does not know', async () => {
  ask.mockResolvedValue({list: [{id: 70, name: null as never}, ...answer('甲店').list]});
  render(<Income />, {wrapper: Provider});
  fireEvent.click(screen.getByText('客户'));
  await screen.findByLabelText('甲店明细');
  expect(screen.getAllByLabelText(/明细$/)).toHaveLength(1);
});

it('searches once the user has stopped typing, and keeps rows that it cannot have in another order', async () => {
  ask.mockImplementation(async ({dimension}) => answer(`第${dimension}`));
  render(<Income />, {wrapper: Provider});
  for (const [text, dimension] of [
    ['野生达人', 7],
    ['mcn&pgc', 8],
    ['客户', 3],
  ] as const) {
    fireEvent.click(screen.getByText(text));
    await screen.findByText(`第${dimension}`);
  }
  const before = ask.mock.calls.length;
  for (const value of ['第', '第3'])
    fireEvent.change(screen.getByPlaceholderText('请输入名称'), {target: {value}});
  await seeAsked({dimension: 3, searchName: '第3'});
  expect(ask.mock.calls).toHaveLength(before + 1);
  await screen.findByLabelText('第3明细');

  ask.mockRejectedValueOnce(new Error('offline'));
  fireEvent.click(screen.getByText('昨日环比'));
  await seeAsked({dimension: 3, searchName: '第3', sortBy: 'yesterdayAmountQoq', sortType: 'ASCEND'});
  await screen.findByLabelText('第3明细');
  await seeAsked({dimension: 3, searchName: '第3'});
  expect(screen.queryByText('点击重新加载')).toBeNull();
});
