import {fetchCaller} from '@library/common/http';
import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {settings} from '../../../settings';
import {SearchLandingView} from './SearchLandingView';

const searches = [
  {id: 11, searchKey: '远山'},
  {id: 12, searchKey: '味来'},
];
const companies = [
  {companyId: 5001, company_info: {company_name: '晨光美妆', direct_cus_num: 3, other_num: 2}},
];
const customers = [{customerId: 60102, name: '味来食品', status: '审批通过'}];

const answers = (all: Record<string, () => unknown>) =>
  vi
    .spyOn(fetchCaller, 'get')
    .mockImplementation((async (path: string) => all[path.split('/').at(-1) ?? '']?.()) as never);
const offline = () => {
  throw new Error('offline');
};

it('forgets searches that the user removes, and opens the companies and customers of late', async () => {
  const get = answers({history: () => searches, companies: () => companies, customers: () => customers});
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  const search = vi.fn();
  const {container} = render(<SearchLandingView onItemPress={search} />, {wrapper: InHost});
  fireEvent.click(await screen.findByText('远山'));
  expect(search).toHaveBeenCalledExactlyOnceWith('远山');
  expect(container.textContent).toContain('常搜公司晨光美妆5个客户近期客户味来食品审批通过');

  fireEvent.click(screen.getByText('晨光美妆'));
  fireEvent.click(screen.getByText('味来食品'));
  expect(navigate.mock.calls).toEqual([
    [
      expect.objectContaining({
        params: expect.objectContaining({
          url: `${settings.customerDataHost}/apps/cdp/h5/entity/detail?type=company&id=${encodeURIComponent('晨光美妆')}`,
          withZornCookie: true,
        }),
      }),
    ],
    [{appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: 60102}}],
  ]);

  const removed = () =>
    get.mock.calls.filter(([path]) => path.endsWith('/delete')).map(([, options]) => options?.params);
  fireEvent.click(screen.getByLabelText('删除远山'));
  await vi.waitFor(() => expect(screen.queryByText('远山')).toBeNull());
  fireEvent.click(screen.getByLabelText('清空最近搜索'));
  await vi.waitFor(() => expect(screen.queryByText('味来')).toBeNull());
  expect(removed()).toEqual([{id: 11, isAllDelete: 0}, {isAllDelete: 1}]);
});

it.each([
  [
    'shows the customers even if the searches are missing',
    {history: offline, customers: () => customers},
    '近期客户',
  ],
  ['says that nothing could be loaded', {history: offline, customers: () => []}, '加载失败'],
])('%s', async (_what, all, text) => {
  answers({companies: () => [], ...all});
  render(<SearchLandingView onItemPress={() => {}} />, {wrapper: InHost});
  await screen.findByText(text);
});
