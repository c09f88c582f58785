/*
 * Checks the team's and the user's score cards against a faked API. The first test changes the
 * path of departments and the sorting of one mounted card, the others look at how the user's card
 * copes with a failure and with empty answers. What counts is the text on the screen and the
 * fields of the requests.
 */
import appEventBus from '@library/core/eventBus';
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {toNode} from '../../components/home/departments';
import {StudyScoreCard} from './StudyScoreCard';
import {TeamScoreCard} from './TeamScoreCard';

// The same card is rendered three times with different paths, and each time the title of the name
// column must fit the rows.
it('lists teams below a department and people elsewhere, in the order that the back end gives them', async () => {
  vi.spyOn(channelMetricsApi, 'getTeamScore').mockResolvedValue({totalScore: 0});
  // The row has both a team's and a person's name, so the path alone decides which one is shown.
  // The share of 0.5 must appear as 50.00%.
  const ask = vi.spyOn(channelMetricsApi, 'getTeamDetail').mockResolvedValue({
    teamTotalScoreVOS: [{departmentName: '渠道一部', channelSalesName: '孙悦', demandPerRemain: 0.5}],
  });
  const above = toNode({departmentId: 1, departmentShowName: '渠道', hasChild: true, level: 1});
  const {rerender} = render(<TeamScoreCard departmentList={[above]} />, {wrapper: Provider});
  await screen.findByText('渠道一部');
  // A query that finds nothing gives null, so both texts must be there.
  expect([screen.queryByText('团队名称'), screen.queryByText('50.00%')]).not.toContain(null);

  // Clicks on one header go round: ascending, descending, then unsorted, when neither sort field
  // is sent.
  for (const sort of [
    {sortBy: 'totalScore', sortType: 'ASCEND'},
    {sortBy: 'totalScore', sortType: 'DESCEND'},
    {},
  ]) {
    // The summary bears the same words further up; the last match is the header in the table.
    fireEvent.click(screen.getAllByText('总学分').at(-1) as HTMLElement);
    await vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({deptId: 1, ...sort}, expect.anything()));
  }
  // With no department at all, the same row is now listed by its person.
  rerender(<TeamScoreCard departmentList={[]} />);
  await screen.findByText('孙悦');
  expect(screen.queryByText('个人名称')).not.toBeNull();

  // Below this one are people only.
  ask.mockResolvedValue({teamTotalScoreVOS: [{channelSalesName: '冯佳'}]});
  // The path still leads one to expect teams, but no row has a team's name, so the column must
  // switch to people.
  rerender(<TeamScoreCard departmentList={[{...above, value: 2}]} />);
  await screen.findByText('冯佳');
  expect(screen.queryByText('个人名称')).not.toBeNull();
});

it("opens a course signed in, and still shows the user's scores when his courses can't be had", async () => {
  // Only the first request for courses fails. The retry button is looked up as a single element,
  // so the score next to it must have loaded without an error of its own.
  vi.spyOn(channelMetricsApi, 'getPersonalScore').mockResolvedValue({totalScore: 83, rank: 6});
  vi.spyOn(channelMetricsApi, 'getUnfinishedCourses')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({
      list: [{courseId: 5, courseName: '服务规范', studyTime: 12.5, goToStudyUrl: 'https://a.example/5'}],
    });
  // The spy still calls the real bus; it only records what was sent.
  const open = vi.spyOn(appEventBus, 'appNavigate');
  render(<StudyScoreCard />, {wrapper: Provider});
  await screen.findByText('排名：6');
  fireEvent.click(await screen.findByText('点击重新加载'));
  // 12.5 minutes are rounded up to 13.
  await screen.findByText('学习时长：13分钟');
  fireEvent.click(screen.getByText('去学习'));
  expect(open).toHaveBeenCalledExactlyOnceWith({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    params: {url: 'https://a.example/5', moreMenu: true, urlWithTokenSuffix: true, withZornCookie: true},
  });
});

it('says that there is nothing to learn when the back end answers without data', async () => {
  // An answer without a body must not be taken for one that is still on its way or for a failure.
  vi.spyOn(channelMetricsApi, 'getPersonalScore').mockResolvedValue(undefined);
  vi.spyOn(channelMetricsApi, 'getUnfinishedCourses').mockResolvedValue(undefined);
  render(<StudyScoreCard />, {wrapper: Provider});
  await screen.findByText('暂无数据');
  // The rank stays visible as a dash, because the card passes null for it and not undefined.
  expect(screen.queryByText('排名：-')).not.toBeNull();
});
