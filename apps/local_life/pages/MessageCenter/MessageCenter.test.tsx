import {startHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {messageApi} from './api';
import {MessageCenter} from './MessageCenter';

it('opens a visit at once, and a merchant in the view of who meets merchants once it is known that he does; both stay read', async () => {
  let tellUser = (_answer: object) => {};
  vi.spyOn(localSales, 'send').mockImplementation(async ({path}) => {
    if (path.includes('/auth/sale/')) return new Promise(resolve => (tellUser = resolve as never));
    return {code: 1, data: {}} as never;
  });
  vi.spyOn(messageApi, 'read').mockResolvedValue(undefined);
  vi.spyOn(messageApi, 'list').mockResolvedValue([
    {message_id: 1, message_group_name: '即将掉保', is_read: 0, ext_info: {message_type: 3, id: 8101}},
    {
      message_id: 2,
      message_group_name: '拜访提醒',
      is_read: 0,
      ext_info: {message_type: 7, id: 9201, oppoId: 8101},
    },
  ] as never);
  const routes = {
    MessageCenter,
    TaskDetail: () => '拜访详情',
    OrderDetail: () => '外勤视图',
    CustomerDetail: () => '内勤视图',
  };
  startMicroApp({appKey: 'local_life', routes: routes as never});
  const {openApp, back} = startHost({MyPage: () => null});
  await openApp('local_life', 'MessageCenter');
  fireEvent.click(await screen.findByText('拜访提醒'));
  await screen.findByText('拜访详情');
  await back();
  fireEvent.click(await screen.findByText('即将掉保'));
  await act(async () => tellUser({code: 1, data: {employee_id: 1, employee_sequence: 'OS'}}));
  await screen.findByText('外勤视图');
  expect(screen.queryByText('内勤视图')).toBeNull();
  await back();
  expect(screen.queryAllByLabelText('未读')).toEqual([]);
});
