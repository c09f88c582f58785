import {navigationReducers, PageContext} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {Provider as KitProvider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {commonApis, opportunityApis} from '../../api';
import {OpportunityList} from './OpportunityList';

vi.mock('@library/components/PageLayout', () => ({
  PageLayout: ({children}: {children: React.ReactNode}) => children,
}));

it('asks again for the departments together with the opportunities', async () => {
  const failure = {message: '网络异常'};
  const departments = ['行业一部', '行业二部'].map((departmentName, departmentId) => ({
    departmentId,
    departmentName,
  }));
  vi.spyOn(commonApis, 'getDepartment').mockRejectedValueOnce(failure).mockResolvedValue(departments);
  vi.spyOn(opportunityApis, 'getOpportunityList')
    .mockRejectedValueOnce(failure)
    .mockResolvedValue({items: [], total: 0});
  render(
    <Provider store={storeFactory(navigationReducers)} context={context}>
      <KitProvider>
        <PageContext value={{id: 'page', key: 'page', routeName: 'OpportunityList', params: {}} as never}>
          <OpportunityList />
        </PageContext>
      </KitProvider>
    </Provider>,
  );
  const retry = await screen.findByText('刷新');
  expect(screen.queryByText('部门')).toBeNull();
  fireEvent.click(retry);
  await screen.findByText('部门');
});
