import {OstrelAppManager} from '@library/core/appManager';
import {OstrelEmbedManager, PageRouteEnum} from '@library/core/embedManager';
import {lazyPage} from '@library/core/navigation';
import {userInstance} from '@library/common/session';
import {RunCode} from '@platform/bundleLoader';
import {act, render, screen} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {SearchResultTabs} from './SearchResultTabs';
import type {LocalSearchTabProps} from './types';

vi.mock('../materials/MaterialSearchTab', () => ({
  MaterialSearchTab: ({name, keyword}: LocalSearchTabProps) => `${name}: ${keyword}`,
}));
vi.mock('../cases/CaseResultList', () => ({CaseResultList: () => null}));

it('finds companies as soon as their app can be loaded, also after several failures', async () => {
  userInstance.setNewHomePageBeta(true);
  let isOnline = false;
  vi.spyOn(OstrelAppManager, 'loadJsCode').mockImplementation((_kind, key, done) => {
    if (isOnline && key === 'cdp_native_app') {
      OstrelEmbedManager.registerComponent(PageRouteEnum.OstrelSearch, {
        appAuthCode: key,
        componentCode: 'CDP_NATIVE_APP_SEARCH_LIST',
        component: lazyPage(async () => () => '晨光文具'),
      });
    }
    done?.({code: isOnline ? RunCode.ran : RunCode.failed});
  });
  const {rerender} = render(<SearchResultTabs keyword="" />);
  await act(async () => {});
  rerender(<SearchResultTabs keyword="晨光" />);
  await screen.findByText('Pellumo课堂');
  screen.getByText('PKT: 晨光');
  await act(async () => {});
  expect(screen.queryByText('晨光文具')).toBeNull();
  isOnline = true;
  act(retryFailedLoads);
  await screen.findByLabelText('全量客户');
  rerender(<SearchResultTabs keyword="晨光文" />);
  await screen.findAllByText('晨光文具');
});
