import {appStorage} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {InChartHost} from '../../chartPage/chartPage.sample';
import {convertFunction} from '../../chartPage/convertFunction';
import {funnelOf, SmbCommunicationCard} from './SmbCommunicationCard';

const STORAGE_KEY = 'prm_app_smb_communication';

it('counts for the agents that were chosen last, then for others, then for all', async () => {
  const chosen = [{value: 6002, label: '启航代理02'}, null, {label: 'x'}];
  await appStorage.setItem(STORAGE_KEY, JSON.stringify({selectedAgents: chosen}));
  const ask = vi.spyOn(channelMetricsApi, 'getSmbSelfCustomerConnectionFunnel').mockResolvedValue({});
  vi.spyOn(channelMetricsApi, 'searchCompany').mockResolvedValue([{value: 6001, label: '启航代理01'}]);
  const seeAsked = (agentCompanyIds: readonly number[]) =>
    vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({agentCompanyIds}, expect.anything()));
  render(<SmbCommunicationCard departmentList={[]} />, {wrapper: InChartHost});
  await seeAsked([6002]);
  expect(ask).toHaveBeenCalledTimes(1);

  fireEvent.click(screen.getByRole('button', {name: /^选择代理商/}));
  fireEvent.click(await screen.findByText('启航代理01'));
  // The agent that the search doesn't find is ticked, too.
  expect(screen.getAllByRole('checkbox', {checked: true})).toHaveLength(2);
  await screen.findByText('已选2个');
  fireEvent.click(screen.getByText('确定'));
  await seeAsked([6002, 6001]);

  fireEvent.click(screen.getByRole('button', {name: '清空代理商'}));
  await seeAsked([]);
  await vi.waitFor(async () =>
    expect(await appStorage.getItem(STORAGE_KEY)).toBe(JSON.stringify({selectedAgents: []})),
  );
});

it('tells the chart page how to write a step, in a text that needs nothing of the app', () => {
  const {series, data} = convertFunction(funnelOf({callCnt: 200, sendMessageCnt: 100, authCnt: 40})) as any;
  // What the chart page does with it.
  const write = new Function(`return (${series[0].label[0].formatter})`)();
  expect(data.map(write)).toEqual([
    '拨打客户数\n\n200',
    '接通客户数\n\n-',
    '发送授权短信客户数\n\n100',
    '获得授权客户数\n\n40',
  ]);
});
