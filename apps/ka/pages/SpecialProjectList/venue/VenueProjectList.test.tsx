import {getCurrentRoute, type NavState} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {expect, it} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {projectApi} from '../../../projects/api';
import {PROJECT_CATEGORY} from '../../../projects/constants';
import type {ProjectRecord} from '../../../projects/record';
import {VenueProjectList} from './VenueProjectList';

const {SPECIAL_PROJECT, STIMULATE, INCENTIVE} = PROJECT_CATEGORY;
const days = {startDate: '2024-05-10', endDate: '2024-05-20'};
const activities: readonly ProjectRecord[] = [
  {...days, id: 1, name: '冲量赛', category: STIMULATE, markFlag: true, specialId: 7, specialName: '618专项'},
  {...days, id: 2, name: '客户返点', category: INCENTIVE, showStatus: 1},
  {...days, id: 3, name: '项目', category: SPECIAL_PROJECT},
  {...days, id: 4, name: '预热', category: SPECIAL_PROJECT, venueStage: 'S2'},
];
const stages = [
  {code: 'S1', startDate: '2024-05-01', endDate: '2024-05-31'},
  {code: 'S2', startDate: '2024-06-01', endDate: '2024-06-18'},
];

it("shows a venue's activities stage by stage, all or some, and leads to each", async () => {
  const list = answersTo(projectApi.getProjectList)
    .mockResolvedValueOnce({items: activities.slice(0, 2), total: 4})
    .mockResolvedValueOnce({items: activities.slice(2), total: 4});
  const Venue = () => <VenueProjectList venue="V1" venueName="夏日会场" venueStage={stages} />;
  const Other = () => null;
  const phone = startHost({Venue, ProjectDetail: Other, SpecialProjectDetail: Other});
  await screen.findByText('冲量赛');
  expect(phone.container.textContent).toBe(
    [
      '我关注的进行中',
      '05-01 ~ 05-31夏日会场',
      '客户返点2024-05-10 ~ 2024-05-20',
      '618专项冲量赛激励活动已关注2024-05-10 ~ 2024-05-20',
      '06-01 ~ 06-18夏日会场',
      '预热项目管理2024-05-10 ~ 2024-05-20',
    ].join(''),
  );
  const filter = {startDateLte: '2024-06-18', endDateGte: '2024-05-01'};
  expect(list.mock.calls).toEqual([1, 2].map(pageNumber => [{pageNumber, pageSize: 100, filter}]));

  const shown = () => screen.queryAllByText(/^(冲量赛|客户返点|预热)$/).map(({textContent}) => textContent);
  fireEvent.click(screen.getByText('进行中'));
  expect(shown()).toEqual(['客户返点']);
  fireEvent.click(screen.getByText('我关注的'));
  expect(shown()).toEqual(['冲量赛']);

  const opened = async (name: string) => {
    fireEvent.click(screen.getByText(name));
    const {routeName, params} = getCurrentRoute((phone.host.getState() as {nav: NavState}).nav);
    await phone.back();
    return {routeName, ...params};
  };
  const from = 'SpecialProjectList';
  expect(await opened('冲量赛')).toEqual({routeName: 'ProjectDetail', projectId: 1, name: '冲量赛', from});
  expect(await opened('618专项')).toEqual({routeName: 'SpecialProjectDetail', specialId: 7, from});
});
