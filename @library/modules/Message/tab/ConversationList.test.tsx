import {InHost} from '@library/core/navigation/host.sample';
import {act, render, screen} from '@testing-library/react';
import {expect, it} from 'vitest';
import {useImService} from '../im/ImService';
import {ConversationList} from './ConversationList';

it('says that there are no messages only if the IM cloud has been asked', async () => {
  render(<ConversationList />, {wrapper: InHost});
  await screen.findByText('暂未加载到消息');
  expect(screen.queryByText('暂无数据')).toBeNull();

  act(() => useImService().signedIn$.emit(true));
  await screen.findByText('暂无数据');
});
