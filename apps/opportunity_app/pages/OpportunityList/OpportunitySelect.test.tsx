import appEventBus from '@library/core/eventBus';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {commonApis, opportunityApis} from '../../api';
import {opportunityRow} from '../../opportunity/opportunity.sample';
import {OpportunitySearch} from '../OpportunitySearch/OpportunitySearch';
import {OpportunityList} from './OpportunityList';
import {OpportunitySelect} from './OpportunitySelect';

const items = [
  opportunityRow(),
  opportunityRow({opportunityPk: 3002, opportunityName: '味来中秋礼盒', stage: '1616139372777'}),
];
const open = () =>
  startHost({Visit: () => <p>拜访</p>, OpportunityList, OpportunitySelect, OpportunitySearch});

beforeEach(() => {
  vi.spyOn(commonApis, 'getDepartment').mockResolvedValue([]);
  vi.spyOn(opportunityApis, 'getOpportunityList').mockResolvedValue({items, total: 2});
});

it('returns the opportunity that is chosen, also in the search, but none that is linked already', async () => {
  const onSelect = vi.fn();
  const {next} = open();
  await next('OpportunitySelect', {onSelect, linkedOpportunityIds: ['3001']});
  fireEvent.click(await screen.findByText('晨光618大促'));
  await screen.findByText('不可重复选择已关联的商机');
  expect(onSelect).not.toHaveBeenCalled();
  const chosen = {
    opportunity_id: 3002,
    opportunity_name: '味来中秋礼盒',
    opportunity_stage_id: '1616139372777',
    opportunity_stage_name: '',
  };
  fireEvent.click(screen.getByText('味来中秋礼盒'));
  expect(onSelect.mock.calls).toEqual([[chosen]]);

  fireEvent.click(screen.getByLabelText('搜索商机'));
  const field = await screen.findByPlaceholderText('请输入');
  fireEvent.change(field, {target: {value: '礼盒'}});
  fireEvent.keyDown(field, {key: 'Enter'});
  // The searched word is marked in the name.
  fireEvent.click(await screen.findByText('礼盒'));
  expect(onSelect.mock.calls).toEqual([[chosen], [chosen]]);
});

it('begins with the period that another app gives it, and leads back to that app', async () => {
  const back = vi.spyOn(appEventBus, 'appNavigateBack').mockImplementation(() => {});
  const [start, end] = [new Date(2024, 4, 1), new Date(2024, 4, 31, 23, 59)];
  const {next} = open();
  const period = {budget_start_date: start, budget_end_date: String(end.getTime())};
  await next('OpportunityList', {appKey: 'ostrel_biz_app', from: 'Home', ...period});
  await screen.findByText('商机总计 2 个');
  expect(opportunityApis.getOpportunityList).toHaveBeenLastCalledWith({
    filter: {budgetStartTime: start.getTime(), budgetEndTime: end.getTime()},
    pageNumber: 1,
    pageSize: 30,
  });
  fireEvent.click(screen.getByLabelText('返回'));
  expect(back).toHaveBeenCalledWith({appKey: 'ostrel_biz_app', routeName: 'Home'});
});
