/*
 * Runs the card through sorting, searching, a failed sort and the sheet of creators, with both
 * requests replaced by spies. The steps build on each other: the search stays in force during the
 * failed sort, and the creators' first request is set to fail so that the retry can be tested.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {McnManageCard} from './McnManageCard';

it('lets the back end find and sort institutions, and asks for the creators of the chosen one only', async () => {
  // Eleven institutions, one more than the table shows at first. The sixth has no name.
  const institutions = Array.from({length: 11}, (_, at) => ({
    mcnName: at === 5 ? (null as never) : `机构${at}`,
    jintraFansCount: 12_345,
  }));
  const ask = vi
    .spyOn(channelMetricsApi, 'getMcnManage')
    .mockResolvedValue({managePerformanceVOList: institutions});
  const askCreators = vi
    .spyOn(channelMetricsApi, 'getMcnManageDetail')
    .mockRejectedValueOnce(new Error('offline'));
  const range = {dateDimension: 'LAST_7_DAYS'};
  const seeAsked = (fields: object) =>
    vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({...range, ...fields}, expect.anything()));
  render(<McnManageCard departmentList={[]} />, {wrapper: Provider});

  await screen.findByText('机构9');
  expect(screen.queryByText('机构10')).toBeNull();
  // Presses on the same heading go from ascending to descending to no order at all.
  for (const fields of [
    {sortBy: 'corribAuthorCount', sortType: 'ASCEND'},
    {sortBy: 'corribAuthorCount', sortType: 'DESCEND'},
    {},
  ]) {
    fireEvent.click(screen.getByText('达人数'));
    expect(screen.queryByText('机构9')).toBeNull(); // rows in another order would stand below the new mark
    await seeAsked(fields);
    await screen.findByText('机构9');
  }
  fireEvent.change(screen.getByPlaceholderText('请输入名称'), {target: {value: '机构 '}});
  await seeAsked({searchName: '机构 '});
  await screen.findByText('机构9');
  // When a new order can't be loaded, the card returns to the last fields that worked, here the
  // search without an order.
  ask.mockRejectedValueOnce(new Error('offline'));
  fireEvent.click(screen.getByText('达人数'));
  await seeAsked({searchName: '机构 ', sortBy: 'corribAuthorCount', sortType: 'ASCEND'});
  await seeAsked({searchName: '机构 '});
  await screen.findByText('机构9');
  // Nothing may be asked about creators before an institution is opened.
  expect(askCreators).not.toHaveBeenCalled();
  // One without a name leads nowhere: the back end would list everybody's creators.
  expect(screen.getAllByLabelText(/的达人$/)).toHaveLength(9);

  fireEvent.click(await screen.findByLabelText('机构3的达人'));
  const retry = await screen.findByText('点击重新加载');
  // The single failure is used up by now, so the retry gets this answer.
  askCreators.mockResolvedValue({manageDetailVOList: [{corribAuthorName: '小岸', jintraFansCount: 5000}]});
  fireEvent.click(retry);
  await screen.findByText('小岸');
  expect(askCreators).toHaveBeenLastCalledWith({...range, mcnName: '机构3'}, expect.anything());
});
