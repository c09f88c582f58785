import {fireEvent, render, screen} from '@testing-library/react';
import {Provider, Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {PlanningContext, type PlanningContextValue} from '../../../app/PlanningContext';
import {indexApi} from '../../../projects/api';
import {INDEX_FORMAT_TYPE, PROJECT_CATEGORY} from '../../../projects/constants';
import type {ProjectCustomerFilter} from '../../../projects/model/customerFilter';
import {indexesFor, joinIndexes} from '../../../projects/model/indexes';
import {ProjectDetailContext} from '../../../projects/model/ProjectDetailContext';
import type {ProjectDetailInfo} from '../../../projects/record';
import {ProjectIndexPanel} from './ProjectIndexPanel';

const {MONEY, RATIO, COUNT} = INDEX_FORMAT_TYPE;

const parts = [1, 2, 3, 4, 5].map(subIndexType => ({
  subIndexType,
  subIndexName: `部分${subIndexType}`,
  formatType: subIndexType === 2 ? RATIO : MONEY,
  listSupportSort: true,
}));
const cost = {
  indexKey: 'cost',
  name: '消耗',
  formatType: MONEY,
  cardSubIndexConfig: parts,
  singleSubIndexConfig: parts,
};
const ofAccounts = {
  indexKey: 'chance',
  name: '预估',
  formatType: COUNT,
  baseCustomerItemType: [5],
  customerItemType: [4],
};
const config = [cost, ofAccounts];

const indexes = joinIndexes(
  [
    {indexId: 100, indexKey: 'cost', name: '消耗', cardSubIndexType: [1, 2, 9, 3, 4, 5]},
    {indexId: 102, indexKey: 'cost', name: '消耗环比', singleSubIndexType: 2},
    {indexId: 103, indexKey: 'cost', name: '没有的部分', singleSubIndexType: 9},
    {indexId: 104, indexKey: 'gone', name: '没有的指标'},
    {indexId: 105, indexKey: 'chance', name: '预估'},
  ],
  config,
);

it('knows the figures that the planning system knows, of the customers that are shown', () => {
  expect(
    indexes.map(({rowKey, formatType, listSupportSort}) => [rowKey, formatType, listSupportSort]),
  ).toEqual([
    ['100', MONEY, undefined],
    ['102', RATIO, true],
    ['105', COUNT, undefined],
  ]);
  const shown = (base: number, type: number) =>
    indexesFor(indexes, {base, shown: type}).map(({indexId}) => indexId);
  expect([shown(5, 4), shown(4, 4), shown(5, 5)]).toEqual([
    [100, 102, 105],
    [100, 102],
    [100, 102],
  ]);
});

const searchFilter: ProjectCustomerFilter = {projectId: 9002, customerItemType: 2, departmentId: 12};
const salon = {
  id: 9002,
  category: PROJECT_CATEGORY.CULTIVATE,
  customerLevel: [1],
} as unknown as ProjectDetailInfo;

const show = (panel: Partial<Parameters<typeof ProjectIndexPanel>[0]>, detailInfo = salon) =>
  render(
    <Provider>
      <PlanningContext.Provider value={{indexConfigMap: {cost}} as unknown as PlanningContextValue}>
        <ProjectDetailContext.Provider
          value={{detailInfo, searchFilter, issueList: [], doingShareIssue: [], doingFormIssue: []}}
        >
          <ProjectIndexPanel indexList={[]} dataIndexTarget={[]} {...panel} />
        </ProjectDetailContext.Provider>
      </PlanningContext.Provider>
    </Provider>,
  );

it('shows a figure with its first parts, and loads it again after a failure', async () => {
  vi.spyOn(Toast, 'error').mockReturnValue(1);
  const data = {
    indexData: 123456,
    cardSubIndexData: [
      {subIndexType: 1, indexData: 99},
      {subIndexType: 2, indexData: -2},
    ],
  };
  const load = answersTo(indexApi.getSingleIndexData)
    .mockRejectedValueOnce({message: '系统繁忙'})
    .mockResolvedValue(data);
  const {container} = show({indexList: indexes.slice(0, 2)});
  fireEvent.click(await screen.findByText('刷新'));
  await screen.findByText('99元');
  expect(load).toHaveBeenLastCalledWith({indexId: 100, customerLevel: [1], ...searchFilter});
  expect(container.textContent).toBe('消耗12.34万部分199元部分2-2.00%部分3--部分4--');
});

const target = (timeProgress: number, progress: number) => ({
  timeProgress,
  targetStartDate: '2024-05-01',
  targetEndDate: '2024-05-14',
  indexTargetVoList: [
    {indexKey: 'cost', subIndexType: 1, progress, indexData: 5, target: 10, targetFormatType: COUNT},
  ],
});

it.each([
  [120, 99.5, '100.00%', '未达标'],
  [100, 130, '100.00%', '已达标'],
  [60, 130, '60.00%', '100.00%'],
  [-3, 8.2, '0.00%', '8.20%'],
])('judges a salon after %s%% of its time with %s%%', (time, progress, timeText, state) => {
  const {container} = show({dataIndexTarget: [target(time, progress)]});
  expect(container.textContent).toBe(
    `暂未关联指标项目目标追踪${timeText}05-01~05-14消耗-部分15目标值 10目标进度 ${state}`,
  );
});

it('shows no targets of other projects', () => {
  const {container} = show(
    {dataIndexTarget: [target(60, 50)]},
    {...salon, category: PROJECT_CATEGORY.STIMULATE},
  );
  expect(container.textContent).toBe('暂未关联指标');
});
