import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {Linking} from 'react-native';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {projectApi, specialProjectApi} from '../../projects/api';
import {PROJECT_CATEGORY} from '../../projects/constants';
import {SpecialProjectDetail} from './SpecialProjectDetail';

it('lists the projects of a special project by their kinds, and opens the page for sharing it', async () => {
  const {SPECIAL_PROJECT, STIMULATE} = PROJECT_CATEGORY;
  const special = {
    specialId: 9902,
    name: '品牌增长',
    category: [SPECIAL_PROJECT, STIMULATE],
    startDate: '2024-05-01',
    endDate: '2024-05-31',
    shareLink: 'https://pages.example/9902',
  };
  const load = answersTo(specialProjectApi.getProjectGroupDetail).mockResolvedValue(special);
  const list = answersTo(projectApi.getProjectList).mockResolvedValue({items: [], total: 0});
  const phone = startHost({Start: () => null, SpecialProjectDetail});
  await phone.next('SpecialProjectDetail', {specialId: '9902'});
  await screen.findByText('品牌增长');
  screen.getByText('2024-05-01 ~ 2024-05-31');
  expect(load).toHaveBeenCalledWith({specialId: 9902});
  const asked = () => list.mock.lastCall?.[0]?.filter;
  await waitFor(() =>
    expect(asked()).toEqual({category: SPECIAL_PROJECT, specialId: 9902, startDateSort: true}),
  );
  fireEvent.click(screen.getByText('激励活动'));
  await waitFor(() => expect(asked()).toMatchObject({category: STIMULATE, specialId: 9902}));

  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
  fireEvent.click(screen.getByLabelText('分享'));
  await waitFor(() => expect(open).toHaveBeenCalledExactlyOnceWith(special.shareLink));
});
