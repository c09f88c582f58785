import {startHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {messageApi} from './api';
import {MessageCenter} from './MessageCenter';

it('opens the view of who meets merchants also when it is not known yet that he does', async () => {
  let tellUser = (_answer: object) => {};
  vi.spyOn(localSales, 'send').mockImplementation(async ({path}) => {
    if (path.includes('/auth/sale/')) return new Promise(resolve => (tellUser = resolve as never));
    return {code: 1, data: {}} as never;
  });
  const message = {
    message_id: 1,
    message_group_name: '即将掉保',
    is_read: 1,
    ext_info: {message_type: 3, id: 8101},
  };
  vi.spyOn(messageApi, 'list').mockResolvedValue([message] as never);
  const routes = {MessageCenter, OrderDetail: () => '外勤视图', CustomerDetail: () => '内勤视图'};
  startMicroApp({appKey: 'local_life', routes: routes as never});
  await startHost({MyPage: () => null}).openApp('local_life', 'MessageCenter');
  fireEvent.click(await screen.findByText('即将掉保'));
  await act(async () => tellUser({code: 1, data: {employee_id: 1, employee_sequence: 'OS'}}));
  await screen.findByText('外勤视图');
  expect(screen.queryByText('内勤视图')).toBeNull();
});
