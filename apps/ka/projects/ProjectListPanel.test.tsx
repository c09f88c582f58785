import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../api/answers.sample';
import {projectApi} from './api';
import {followChanged} from './changes';
import {PROJECT_CATEGORY} from './constants';
import {ProjectListPanel} from './ProjectListPanel';

const salon = {id: 9002, name: '美妆沙龙', category: PROJECT_CATEGORY.CULTIVATE};

it('begins with what the user takes part in, and holds further filters once they are confirmed', async () => {
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const list = answersTo(projectApi.getProjectList)
    .mockResolvedValueOnce({})
    .mockRejectedValueOnce({message: '系统繁忙'})
    .mockResolvedValue({items: [salon], total: 1});
  const asked = () => list.mock.lastCall?.[0]?.filter;
  render(
    <InHost params={{}}>
      <ProjectListPanel category={PROJECT_CATEGORY.CULTIVATE} />
    </InHost>,
  );
  await screen.findByText('你的客户暂未参与任何项目');
  expect(asked()).toMatchObject({participationFlag: true, markFlag: false, showStatusList: []});

  fireEvent.click(screen.getByText('我参与的'));
  await screen.findByText('获取数据失败');
  expect(screen.queryByText(/暂无|暂未/)).toBeNull();
  fireEvent.click(screen.getByText('刷新'));
  expect(toast).toHaveBeenCalledOnce();
  await screen.findByText('美妆沙龙');
  expect(asked()).toMatchObject({participationFlag: false});

  const calls = list.mock.calls.length;
  fireEvent.click(screen.getByLabelText('更多筛选'));
  fireEvent.click(await screen.findByText('未来7天'));
  expect(list).toHaveBeenCalledTimes(calls);
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(asked()).toHaveProperty('startDateLte'));
  expect(screen.getByLabelText('更多筛选，已选')).toBeTruthy();

  // Another page has changed which projects the user follows.
  await act(async () => {});
  const times = list.mock.calls.length;
  act(followChanged);
  await waitFor(() => expect(list).toHaveBeenCalledTimes(times + 1));
  expect(list.mock.lastCall?.[0]).toMatchObject({pageNumber: 1, pageSize: 20});
});
