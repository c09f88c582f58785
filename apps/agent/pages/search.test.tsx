import {appStorage} from '@library/common/session';
import {navActions} from '@library/core/navigation';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it} from 'vitest';
import {openPage, playAgency} from './agency.sample';
import {SearchList} from './SearchList/SearchList';

const {answers, lastAsked} = playAgency();
const press = async (text: string) => fireEvent.click(await screen.findByText(text));

it('opens one of what it finds, and searches for it again: for a plan by its id', async () => {
  await appStorage.setItem('AGENT_HISTORY_SEARCH', '[{"id": 1, "name"');
  answers['app-search'] = () => Promise.reject({message: '服务繁忙'});
  const dispatch = openPage(SearchList, {});
  await screen.findByText('暂无搜索历史');
  const field = screen.getByPlaceholderText('搜索客户、账户、计划');
  fireEvent.change(field, {target: {value: '拉新'}});
  fireEvent.keyDown(field, {key: 'Enter'});

  const id = '4261000000001201';
  await screen.findByText('加载失败');
  answers['app-search'] = () => ({
    companies: [],
    advertisers: null,
    ads: [
      {id, name: '拉新'},
      {id: 2, name: '曝光'},
    ],
  });
  await press('刷新');
  await press('拉新');
  await press('曝光');
  expect(screen.getAllByRole('tab').map(tab => tab.textContent)).toEqual(['计划']);
  expect(dispatch.mock.calls).toEqual([[navActions.navigate({routeName: 'PlanDetail', params: {adId: id}})]]);

  answers['app-search'] = () => ({companies: [{id: 5420, name: '渠道客户120'}]});
  fireEvent.change(field, {target: {value: ''}});
  await press('拉新');
  await waitFor(() => expect(lastAsked('app-search')).toEqual({keyword: id}));
  await press('渠道客户120');
  expect(dispatch).toHaveBeenLastCalledWith(
    navActions.navigate({routeName: 'CustomerDetail', params: {companyId: 5420}}),
  );
});
