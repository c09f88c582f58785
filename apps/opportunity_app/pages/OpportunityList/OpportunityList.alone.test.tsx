import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {commonApis, opportunityApis} from '../../api';
import {CommonContext, type CommonContextValue} from '../../context';
import {OpportunityList} from './OpportunityList';

vi.mock('@library/components/PageLayout', () => ({
  PageLayout: ({children}: {children: React.ReactNode}) => children,
}));

it('has its filters again after another page has come over their calendar', async () => {
  vi.spyOn(commonApis, 'getDepartment').mockResolvedValue([]);
  vi.spyOn(opportunityApis, 'getOpportunityList').mockResolvedValue({items: [], total: 0});
  const {next, back} = startHost({OpportunityList, Other: () => null});
  fireEvent.click(await screen.findByText('筛选'));
  fireEvent.click(await screen.findByText('请选择时间段'));
  await screen.findByText('本双月');
  await next('Other');
  await waitFor(() => expect(screen.queryByText('本双月')).toBeNull());
  await back();
  fireEvent.click(screen.getByText('筛选'));
  await screen.findByRole('button', {name: '请选择时间段'});
});

it('makes no opportunity before its type can be chosen', async () => {
  vi.spyOn(commonApis, 'getDepartment').mockResolvedValue([]);
  vi.spyOn(opportunityApis, 'getOpportunityList').mockResolvedValue({items: [], total: 0});
  const context: CommonContextValue = {
    enumMap: {},
    recordTypes: [],
    isLoading: true,
    placeholder: {placeholderCallback: () => {}},
  };
  const List = () => (
    <CommonContext value={context}>
      <OpportunityList />
    </CommonContext>
  );
  startHost({OpportunityList: List, OpportunityCreate: () => '表单'});
  fireEvent.click(await screen.findByText('创建商机'));
  await screen.findByText('暂无数据');
  expect(screen.queryByText('表单')).toBeNull();
});
