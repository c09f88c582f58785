import {userInstance} from '@library/common/session';
import type {AuthorityNode} from '@library/common/session/types';
import {OstrelEmbedManager} from '@library/core/embedManager/embedManager';
import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {retryFailedLoads, Text} from 'vantel';
import {FavoriteEntries} from './FavoriteEntries';
import {MarketingService} from './MarketingService';
import {MyPage} from './MyPage';
import {favoritesOfUser, panelsOfUser} from './panels';
import {QuickOperation} from './QuickOperation';

const right = (code: string, children: readonly string[] = []): AuthorityNode => ({
  code: `function.me.${code}`,
  children: children.map(key => ({code: `function.me.${code}.${key}`, name: `«${key}»`})),
});

const allow = (...children: AuthorityNode[]) =>
  userInstance.setFunctionAuthV2([{code: 'function.me', children}]);

const shown = () => panelsOfUser().map(({code, config}) => [code.slice(12), ...config.map(({key}) => key)]);

beforeEach(() => userInstance.forgetRights());

it('shows the panels and entries of the rights, in their order', () => {
  allow(
    right('quickOperation', ['setting', 'unknown', 'myPemble']),
    right('customerCase', ['favorCustomer']),
    right('market', ['strategyBox', 'caseHubList']),
    right('unknown'),
    right('market_new', ['marketBooks']),
  );
  expect(shown()).toEqual([
    ['quickOperation', 'setting', 'myPemble'],
    ['market', 'strategyBox', 'caseHubList'],
  ]);
  expect(favoritesOfUser().map(({name}) => name)).toEqual(['«favorCustomer»', 'efg']);

  userInstance.setNewHomePageBeta(true);
  expect(shown()).toEqual([['market_new', 'marketBooks']]);
  expect(favoritesOfUser()).toEqual([]);
});

it('opens what each entry stands for, and the survey with the name of who answers it', () => {
  vi.spyOn(userInstance, 'getInfo').mockReturnValue({employeeId: 7, employeeName: '王芳'});
  const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  allow(
    right('customerCase', ['favorCase', 'favorCustomer']),
    right('quickOperation', [
      'myPemble',
      'messagenotificationsetting',
      'messagesubscribesetting',
      'setting',
      'devicemanagement',
    ]),
    right('market', ['marketBooks', 'caseHubList', 'gastrelProposal', 'strategyBox']),
  );
  const [operations, market] = panelsOfUser();
  render(<FavoriteEntries entries={favoritesOfUser()} />);
  render(<QuickOperation config={operations?.config ?? []} />);
  render(<MarketingService config={market?.config ?? []} />);
  expect(market?.config.map(({name, componentName}) => [name, componentName])).toEqual([
    ['«marketBooks»', 'MarketingBook'],
    ['«caseHubList»', 'CaseHubList'],
    ['«gastrelProposal»', 'GastrelProposal'],
    ['«strategyBox»', 'StrategyBox'],
  ]);
  const press = (name: string) => fireEvent.click(screen.getByText(name));

  press('«myPemble»');
  press('«myPemble»');
  press('«messagenotificationsetting»');
  vi.spyOn(userInstance, 'isLocalLifeLikeRole').mockReturnValue(true);
  press('«messagenotificationsetting»');
  ['«messagesubscribesetting»', '«setting»', '«devicemanagement»'].forEach(press);
  ['«favorCustomer»', '«favorCase»'].forEach(press);
  ['营销宝典', '案例大全', 'Gastrel提案', '策略盒子'].forEach(press);

  const survey = expect.objectContaining({
    params: expect.objectContaining({
      url: expect.stringMatching(/id=feedback&user_id=7&user_name=王芳&from=Pellumo$/),
    }),
  });
  expect(open.mock.calls.map(([request]) => request)).toEqual([
    survey,
    survey,
    {appKey: 'ka', routeName: 'MessageSettings'},
    {appKey: 'local_life_innovation', routeName: 'NotifySetting'},
    {appKey: 'ostrel_app', routeName: 'MessageSubscribeSettings'},
    {appKey: 'ostrel_app', routeName: 'Setting'},
    {appKey: 'ostrel_biz_app', routeName: 'DeviceManagement'},
    {appKey: 'ostrel_biz_app', routeName: 'MyCustomer'},
    {appKey: 'marketing_tools', routeName: 'MyCaseHub'},
    {appKey: 'marketing_service', params: {useBack: true}},
    {appKey: 'marketing_tools', routeName: 'CaseHub'},
    {appKey: 'marketing_tools', routeName: 'GastrelProposal'},
    {appKey: 'strategy_app', routeName: 'StrategyHomePage'},
  ]);
});

it('shows the business card once the network is back without which its app could not be loaded', async () => {
  allow(right('businessCard'), right('quickOperation', ['setting']));
  const component = () => <Text>名片</Text>;
  const card = {appAuthCode: 'marketing_tools', componentCode: 'UserBusinessCard', component};
  let answer = () => {};
  const lend = vi
    .spyOn(OstrelEmbedManager, 'getPageComponents')
    .mockRejectedValueOnce(new Error('offline'))
    .mockReturnValue(new Promise(resolve => (answer = () => resolve([card]))));
  render(<MyPage />, {wrapper: InHost});
  await screen.findByText('«setting»');
  expect(screen.queryByText('名片')).toBeNull();
  await act(async () => retryFailedLoads());
  // The other panels don't wait for it again.
  screen.getByText('«setting»');
  answer();
  await screen.findByText('名片');
  expect(lend).toHaveBeenCalledTimes(2);
});
