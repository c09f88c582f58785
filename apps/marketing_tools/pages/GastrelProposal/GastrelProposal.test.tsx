import {userInstance} from '@library/common/session';
import {useRouteParams} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {proposalEvents} from '../../analytics/proposalEvents';
import {toolkit} from '../../api/client';
import {choiceOf, cleanCompanyName, readingTime} from '../../proposal/model';
import {proposalRecord} from '../../proposal/proposal.sample';
import {GastrelIndustrySelect} from '../GastrelIndustrySelect/GastrelIndustrySelect';
import {GastrelProposal} from './GastrelProposal';

it.each([
  [3725, '1时2分5秒'],
  [90_000, '25时0分0秒'],
  [undefined, '0时0分0秒'],
])('writes %s seconds of reading as %s', (seconds, text) => expect(readingTime(seconds)).toBe(text));

it('takes a company name without emoji and what lies beside them', () =>
  expect(cleanCompanyName('晨光😀美妆 퀀A')).toBe('晨光美妆 A'));

function openPage(answers: Record<string, (fields: any) => unknown>) {
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳'}, false);
  const asked: [string, object][] = [];
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields = {}): Promise<any> => {
    const name = path.split('/').at(-2) ?? '';
    asked.push([name, fields]);
    return {data: answers[name]?.(fields)};
  });
  const opened = vi.fn();
  const Other = () => void opened(useRouteParams());
  const pages = {GastrelProposal, GastrelIndustrySelect, GastrelProposalDetail: Other, ClueDetail: Other};
  const {back} = startHost(pages);
  return {asked, opened, back};
}

it('asks again for a page of the history that has failed, and shows nothing twice that a new proposal has moved', async () => {
  const records = Array.from({length: 12}, (_, at) =>
    proposalRecord({companyName: `${at}`, title: `方案${at}`}),
  );
  const answer = vi
    .fn()
    .mockReturnValueOnce({pages: records.slice(0, 10), total: 12})
    .mockImplementationOnce(() => {
      throw new BackendFailure('timeout', '请求超时');
    })
    .mockReturnValueOnce({pages: records.slice(9), total: 13});
  const {asked} = openPage({history: answer});
  await screen.findByText('方案9');

  fireEvent.click(screen.getByText('加载更多'));
  await screen.findByText('加载中...');
  fireEvent.click(await screen.findByText('加载更多'));
  await screen.findByText('方案11');
  expect(screen.getAllByText('方案9')).toHaveLength(1);
  expect(screen.queryByText('加载更多')).toBeNull();
  expect(asked.map(([, fields]) => fields)).toEqual([0, 1, 1].map(page => ({page, pageSize: 10})));
});

it('says that the history could not be loaded, and offers to try again', async () => {
  const answer = vi
    .fn()
    .mockImplementationOnce(() => {
      throw new BackendFailure('timeout', '请求超时');
    })
    .mockReturnValueOnce({pages: [proposalRecord({title: '方案1'})], total: 1});
  openPage({history: answer});
  await screen.findByText('加载失败');
  expect(screen.queryByText('加载更多')).toBeNull();
  fireEvent.click(screen.getByText('重试'));
  await screen.findByText('方案1');
  expect(screen.queryByText('加载失败')).toBeNull();
});

it('takes industry and purpose over from a former proposal, but no purpose of another industry', async () => {
  const skinCare = {id: 190101, name: '护肤'};
  openPage({
    history: () => ({pages: [proposalRecord()], total: 1}),
    industry: () => [{id: 1901, name: '美妆', children: [skinCare]}],
  });
  fireEvent.click(await screen.findByLabelText('使用美妆/彩妆 | 门店引流'));
  expect(screen.getByPlaceholderText('请输入公司名称')).toHaveProperty('value', '');
  expect(screen.getAllByText('美妆/彩妆')).toHaveLength(2);

  fireEvent.click(screen.getByText('客户行业'));
  for (const text of ['美妆', '护肤', '确定']) fireEvent.click(await screen.findByText(text));
  await screen.findByText('美妆/护肤');
  screen.getByText('请选择推广目的');
});

it('opens a former proposal and its readers, and asks for the id under which it is counted', async () => {
  const told = vi.spyOn(proposalEvents, 'collectClickHistoryProposalTitleForToolkit');
  const {asked, opened, back} = openPage({
    history: () => ({pages: [proposalRecord()], total: 1}),
    proposal: () => ({proposalId: 9525}),
  });
  fireEvent.click(await screen.findByText('晨光美妆营销方案'));
  await waitFor(() => expect(told).toHaveBeenCalledWith(9525));
  const codes = {industry1: 1901, industry2: 190102, purpose: 2};
  expect(asked.at(-1)).toEqual(['proposal', {...codes, companyName: '晨光美妆', employeeId: 1000011}]);
  const shown = {companyName: '晨光美妆', ...choiceOf(proposalRecord()), canShare: false};
  expect(opened).toHaveBeenLastCalledWith(shown);

  await back();
  fireEvent.click(screen.getByText('近7天阅读者'));
  fireEvent.click(screen.getByText('林晓'));
  await waitFor(() => expect(opened).toHaveBeenLastCalledWith({clueId: 8001, defaultTab: 1}));
});
