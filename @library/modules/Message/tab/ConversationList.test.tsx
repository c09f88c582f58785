import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useImService} from '../im/ImService';
import {ConversationList} from './ConversationList';

it('says that there are no messages only if the IM cloud has been asked', async () => {
  render(<ConversationList />, {wrapper: InHost});
  await screen.findByText('暂未加载到消息');
  expect(screen.queryByText('暂无数据')).toBeNull();

  act(() => useImService().signedIn$.emit(true));
  await screen.findByText('暂无数据');
});

it.each([
  {isStickOnTop: true, isMuted: false, actions: ['取消置顶', '免打扰']},
  {isStickOnTop: false, isMuted: true, actions: ['置顶', '开启提醒']},
])('changes what a swiped row offers: $actions', async ({actions, ...conversation}) => {
  const service = useImService();
  const pin = vi.spyOn(service, 'stickConversation').mockResolvedValue(undefined);
  const mute = vi.spyOn(service, 'muteConversation').mockResolvedValue(undefined);
  render(<ConversationList />, {wrapper: InHost});
  act(() => service.conversationList$.emit([{id: '0:1:7:90002', ...conversation}]));
  for (const action of actions) fireEvent.click(await screen.findByText(action));
  expect([pin.mock.calls, mute.mock.calls]).toEqual([
    [['0:1:7:90002', !conversation.isStickOnTop]],
    [['0:1:7:90002', !conversation.isMuted]],
  ]);
});
