import appEventBus from '@library/core/eventBus';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {strategyApi} from '../../api/strategies';
import {StrategyTopicCarousel} from './StrategyTopicCarousel';

it('tries lost topics again, and opens the strategy that is pressed on a topic, not the topic', async () => {
  const strategyListItems = [{strategyId: 3, name: '夏日攻略', operationTag: [1], updateTime: '2024-05-14'}];
  const topics = [
    {topicId: 1, topicName: '618大促', description: '从预热到返场', strategyListItems},
    {topicId: 2, topicName: '达人直播', description: '找到合适的达人'},
  ];
  const send = vi
    .spyOn(strategyApi.getStrategyTopicList.backend, 'send')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({data: topics} as never);
  const opened = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  startHost({
    StrategyHomePage: () => <StrategyTopicCarousel firstIndustry={1902} />,
    StrategyTopic: () => <p>专题页</p>,
  });
  fireEvent.click(await screen.findByText('重试'));
  const strategy = await screen.findByText('夏日攻略');
  expect(send.mock.lastCall?.[1]).toEqual({firstIndustry: [1902]});
  const cards = Array.from(document.querySelectorAll('[tabindex]'), card => card.textContent);
  expect(cards).toEqual([
    '618大促专题从预热到返场置顶夏日攻略2024-05-14',
    '置顶夏日攻略2024-05-14',
    '达人直播专题找到合适的达人暂无数据',
  ]);
  fireEvent.click(strategy);
  expect(opened.mock.lastCall?.[0]).toMatchObject({
    routeName: 'StrategyDetail',
    params: {strategyId: 3, strategyName: '夏日攻略', formType: 2},
  });
  expect(screen.queryByText('专题页')).toBeNull();
});
