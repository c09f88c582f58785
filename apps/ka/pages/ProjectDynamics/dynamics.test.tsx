import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, within} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {projectApi} from '../../projects/api';
import {
  CUSTOMER_STATISTICS_DIMENSION_VAL,
  INDEX_FORMAT_TYPE,
  PROJECT_CATEGORY,
} from '../../projects/constants';
import type {CompanyProject} from '../../projects/record';
import {companyFilter, factsOf} from './dynamics';
import {ProjectDynamicList} from './ProjectDynamicList';

const {RELATE_GROUP, GROUP, COMPANY, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

const project = (id: number, more: Partial<CompanyProject> = {}): CompanyProject => ({
  id,
  name: `项目${id}`,
  category: PROJECT_CATEGORY.SPECIAL_PROJECT,
  startDate: '2024-05-01',
  endDate: '2024-05-31',
  ...more,
});
const groups = {groupName: '晨光集团', relatedGroupId: 8801, relatedGroupName: '晨光关联组'};

it.each<[Partial<CompanyProject>, object, object, readonly string[]]>([
  [
    {customerItemType: ACCOUNT},
    groups,
    {
      customerItemType: COMPANY,
      companyIdList: [5001],
      thisPeriodStartDate: '2024-05-01',
      thisPeriodEndDate: '2024-05-31',
      lastPeriodStartDate: '2024-04-01',
      lastPeriodEndDate: '2024-04-30',
    },
    ['周期：05-01~05-31'],
  ],
  [
    {category: PROJECT_CATEGORY.CULTIVATE, endDate: '2023-12-20', defaultCustomerItemType: GROUP},
    groups,
    {groupNameList: ['晨光集团'], thisPeriodStartDate: '2023-12-21', thisPeriodEndDate: '2024-01-03'},
    ['集团：晨光集团', '周期：2023-12-21~01-03'],
  ],
  [
    {customerItemType: GROUP, startDate: ''},
    {},
    {customerItemType: GROUP, companyIdList: [5001], thisPeriodStartDate: '2024-05-14'},
    ['集团：--', '周期：05-14~05-14'],
  ],
  [
    {customerItemType: RELATE_GROUP},
    groups,
    {relationGroupIdList: [8801]},
    ['关联组：晨光关联组', '周期：05-01~05-31'],
  ],
])('asks for a company in %j', (more, known, asked, facts) => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 15)});
  expect(companyFilter(project(1, more), 5001, known)).toMatchObject(asked);
  expect(factsOf(project(1, more), known)).toEqual(facts);
});

it('groups a company’s projects, and loads the figures of one when it is first unfolded', async () => {
  const special = {specialId: 7, specialName: '618专项', specialProjectType: 9};
  const list = answersTo(projectApi.getProjectListByCompany)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({projectInfo: [project(1, special), project(2), project(3, special)]});
  const figures = answersTo(projectApi.getCustomerListBaseProject)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({
      items: [{indexItemList: [{name: '已报名', value: 1, formatType: INDEX_FORMAT_TYPE.BOOLEAN}]}],
    } as never);
  render(
    <InHost>
      <ProjectDynamicList type={2} companyId={5001} />
    </InHost>,
  );
  await screen.findByText('加载错误请重试');
  fireEvent.click(screen.getByText('重试'));
  await screen.findByText('618专项');
  expect(list).toHaveBeenLastCalledWith({companyId: 5001, type: [2]});
  expect(screen.getAllByText(/^项目\d$/).map(({textContent}) => textContent)).toEqual([
    '项目1',
    '项目3',
    '项目2',
  ]);

  const fold = (name: string) => fireEvent.click(screen.getAllByLabelText(name)[0] as HTMLElement);
  expect(figures).not.toHaveBeenCalled();
  fold('展开');
  fireEvent.click(await screen.findByText('请点击重试'));
  const name = await screen.findByText('已报名');
  within(name.parentElement as HTMLElement).getByText('1');
  fold('收起');
  fold('展开');
  expect(figures).toHaveBeenCalledTimes(2);
});

it('marks special projects by their types', async () => {
  const projects = [1, 2, 3, 4].map(id => project(id, {specialId: id, specialProjectType: id}));
  answersTo(projectApi.getProjectListByCompany).mockResolvedValue({projectInfo: projects});
  render(
    <InHost>
      <ProjectDynamicList type={0} companyId={5001} />
    </InHost>,
  );
  const marks = await screen.findAllByText(/^(激励|产品|任务|学习)$/);
  expect(marks.map(({textContent}) => textContent)).toEqual(['激励', '产品', '任务', '学习']);
});

it('takes an answer without data for a company without projects', async () => {
  answersTo(projectApi.getProjectListByCompany).mockResolvedValue(null);
  render(
    <InHost>
      <ProjectDynamicList type={0} companyId={5001} />
    </InHost>,
  );
  await screen.findByText('暂无数据');
});

it('never shows the figures of a day as those of the next one', async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 23, 59, 30)});
  answersTo(projectApi.getProjectListByCompany).mockResolvedValue({
    projectInfo: [project(1, {startDate: ''})],
  } as never);
  const figures = answersTo(projectApi.getCustomerListBaseProject).mockResolvedValueOnce({
    items: [{indexItemList: [{name: '消耗', value: 7}]}],
  } as never);
  figures.mockRejectedValue(new Error('offline'));
  render(
    <InHost>
      <ProjectDynamicList type={2} companyId={5001} />
    </InHost>,
  );
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  await pass(100);
  fireEvent.click(screen.getByLabelText('展开'));
  await pass(100);
  screen.getByText('周期：05-14~05-14');
  screen.getByText('消耗');
  await pass(60_000);
  fireEvent.click(screen.getByLabelText('收起'));
  fireEvent.click(screen.getByLabelText('展开'));
  await pass(1000);
  screen.getByText('周期：05-15~05-15');
  expect(screen.queryByText('消耗')).toBeNull();
});
