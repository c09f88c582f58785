import {InHost} from '@library/core/navigation/host.sample';
import {navigationReducers} from '@library/core/navigation';
import {storeFactory} from '@library/core/store';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {messageApi} from './api';
import {MessageSettingPage} from './MessageSettingPage';
import {saga} from './sagas';
import {actions, reducer} from './slice';

it('knows from the list how a conversation is set that a reminder has opened', () => {
  const change = vi.spyOn(messageApi, 'change').mockResolvedValue(null);
  const host = storeFactory({...navigationReducers, MessagePage: reducer}, [saga]);
  const listed = {clientId: 'a', dialogId: 5, isTop: 1, isNoDisturb: 1};
  host.dispatch(actions.updateMessageList({messageTopList: [listed], messageNormalList: []}));
  render(
    <InHost host={host} params={{clientId: 'a', businessLineId: '1', name: '晨光面馆'}}>
      <MessageSettingPage />
    </InHost>,
  );
  const switches = screen.getAllByRole('switch');
  expect(switches.map(one => one.getAttribute('aria-checked'))).toEqual(['true', 'true']);
  fireEvent.click(switches[1] as HTMLElement);
  expect(change.mock.calls).toMatchObject([[{dialogId: 5, isNoDisturb: 0}]]);
});
