/*
 * Tests the agent cost card through its screen, with the requests of each ranking line replaced by
 * spies. The two cases cover opposite designs: the ad line sorts and searches its customers on the
 * device, while the Corrib line sends the sort and the search word with the request. Each test
 * sets the user's role before rendering, because the role decides which lines the card offers.
 */
import {appStorage, userInstance} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {channelMetricsApi, RoleId} from '../../api';
import {lines} from '../../components/rankings/definitions';
import {AgentCostCard} from './AgentCostCard';

const asRole = (...ids: readonly number[]) =>
  userInstance.setAllRoles(ids.map(id => ({id, name: ''})) as never);
const show = () => render(<AgentCostCard departmentList={[]} />, {wrapper: Provider});
/**
 * The amounts are out of order on purpose, and customer 1 has no such field at all, so each sort
 * direction gives an order of its own.
 */
const customers = [30, undefined, 10, 20].map((yesPerformanceCost, at) => ({
  customerId: at,
  customerName: `客户${at}号`,
  ...(yesPerformanceCost !== undefined && {yesPerformanceCost}),
}));

// A request with a first industry gets the second level, one without gets the first; the ids match
// those stored by the first test.
beforeEach(() => {
  vi.spyOn(channelMetricsApi, 'getSortedIndustry').mockImplementation(async ({firstIndustryId}) => ({
    dataList: [
      firstIndustryId ? {industryId: 71, industryName: '护肤'} : {industryId: 7, industryName: '美妆'},
    ],
  }));
});

it('sorts and searches the customers of an agent itself, those without an amount last', async () => {
  asRole(RoleId.channelSales);
  await appStorage.setItem(
    'prm_app_AGENT_COST_INDUSTRY',
    JSON.stringify([
      [
        {value: 7, label: '美妆', level: 1},
        {value: 71, label: '护肤', level: 2},
      ],
    ]),
  );
  const ask = vi
    .spyOn(lines.ad.agent, 'ask')
    .mockResolvedValue([{firstAgentCompanyId: 6001, firstAgentCompanyName: '启航'}]);
  const askBelow = vi.spyOn(lines.ad.customer, 'ask').mockResolvedValue(customers);
  show();
  // The month is the card's default; the industries come from the stored selection.
  const query = {dateDimension: 'THIS_MONTH', firstIndustryId: 7, secondIndustryId: 71};
  fireEvent.click(await screen.findByLabelText('启航的客户'));
  // Exactly one request: the card must wait for its industries rather than ask once without them.
  expect(ask.mock.calls.map(([fields]) => fields)).toEqual([query]);
  await screen.findByText('客户0号');
  // The customers are asked with the agent's query plus the agent's id.
  expect(askBelow.mock.calls.map(([fields]) => fields)).toEqual([{...query, firstAgentCompanyId: 6001}]);

  const names = () => screen.getAllByText(/^客户\d号$/).map(({textContent}) => textContent);
  // Agents and customers both have this column heading; the last match belongs to the customers.
  const press = () => fireEvent.click(screen.getAllByText('昨日消耗').at(-1) as HTMLElement);
  press();
  // Ascending: 10, 20, 30, then the customer without an amount.
  expect(names()).toEqual(['客户2号', '客户3号', '客户0号', '客户1号']);
  press();
  // Descending: 30, 20, 10, and the missing amount still comes last.
  expect(names()).toEqual(['客户0号', '客户3号', '客户2号', '客户1号']);
  press();
  // The third press drops the sort and brings back the order of the answer.
  expect(names()).toEqual(['客户0号', '客户1号', '客户2号', '客户3号']);
  fireEvent.change(screen.getByPlaceholderText('请输入客户名称'), {target: {value: '3号'}});
  expect(screen.queryByText('客户0号')).toBeNull();
  // Three sorts and a search later there is still one request.
  expect(askBelow).toHaveBeenCalledOnce();

  fireEvent.click(screen.getByLabelText('时间筛选：本月'));
  fireEvent.click(await screen.findByText('近30天'));
  await vi.waitFor(() =>
    expect(ask).toHaveBeenLastCalledWith({...query, dateDimension: 'LAST_30_DAYS'}, expect.anything()),
  );
});

it('lets the back end search and sort the Corrib line, which only its people see', async () => {
  asRole(RoleId.corribSales);
  // One row serves both lists. It has no agent id, so the customers can be asked by the agent's
  // name alone.
  const row = {firstAgentCompanyName: '启航', customerName: '晨光'};
  const ask = vi.spyOn(lines.corrib.agent, 'ask').mockResolvedValue([row]);
  const askBelow = vi.spyOn(lines.corrib.customer, 'ask').mockResolvedValue([row]);
  show();
  await screen.findByLabelText('启航的客户');
  expect(screen.queryByText('广告')).toBeNull();
  const week = {dateDimension: 'LAST_7_DAYS', searchName: ''};
  fireEvent.click(screen.getByText('昨日双端消耗'));
  // The first press sorts ascending here too, but as fields of the request.
  const sorted = {sortBy: 'yesPerformanceCost', sortType: 'ASCEND'};
  await vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({...week, ...sorted}, expect.anything()));

  // The customers' request carries the search word but not the sort chosen for the agents.
  fireEvent.click(await screen.findByLabelText('启航的客户'));
  fireEvent.change(await screen.findByPlaceholderText('请输入客户名称'), {target: {value: '晨'}});
  await vi.waitFor(() =>
    expect(askBelow).toHaveBeenLastCalledWith(
      {...week, agentCustomerName: '启航', searchName: '晨'},
      expect.anything(),
    ),
  );

  // This filter takes effect on confirming, unlike the period picker of the ad line.
  fireEvent.click(screen.getByText('近7天'));
  fireEvent.click(await screen.findByText('近30天'));
  fireEvent.click(screen.getByText('确定'));
  const month = {dateDimension: 'LAST_30_DAYS', searchName: ''};
  // A new period keeps the sort that was chosen before.
  await vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({...month, ...sorted}, expect.anything()));
});
