import {pageInstance} from '@library/common/session';
import {registerComponent} from '@library/core/embedManager/registry';
import {InHost} from '@library/core/navigation/host.sample';
import {AppManager, RunCode} from '@platform/bundleLoader';
import {act, render, screen} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {HomePage} from '.';

it('says that a card is on its way, and shows one whose app could not be loaded once the network is back', async () => {
  const run = vi.spyOn(AppManager, 'runComponentWithOption');
  let fail = () => {};
  run.mockImplementation(async (_key, _options, done) => void (fail = () => done({code: RunCode.failed})));
  const componentList = [{code: 'visits', appKey: 'visits_app', name: ''}];
  vi.spyOn(pageInstance, 'getHomePageLayout').mockReturnValue({
    version: 'common',
    authCodes: [],
    componentList,
  } as never);
  render(<HomePage />, {wrapper: InHost});
  await screen.findByLabelText('加载中');
  await act(async () => fail());
  expect(screen.queryByLabelText('加载中')).toBeNull();

  run.mockImplementation(async (appAuthCode, _options, done) => {
    registerComponent('homepage', {appAuthCode, componentCode: 'visits', component: () => <p>今日拜访</p>});
    done({code: RunCode.ran});
  });
  await act(async () => retryFailedLoads());
  await screen.findByText('今日拜访');
});
