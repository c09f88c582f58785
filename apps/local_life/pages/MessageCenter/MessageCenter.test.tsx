import {startHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {messageApi} from './api';
import {MessageCenter} from './MessageCenter';

it.each([
  ['OS', '外勤视图'],
  ['IS', '内勤视图'],
])(
  'opens a visit at once, and a merchant in the view of the %s once it is known that the user is one of them; both stay read',
  async (employee_sequence, view) => {
    vi.useFakeTimers({toFake: ['Date'], now: new Date(2024, 4, 15, 15, 35)});
    let tellUser = (_answer: object) => {};
    vi.spyOn(localSales, 'send').mockImplementation(async ({path}) => {
      if (path.includes('/auth/sale/')) return new Promise(resolve => (tellUser = resolve as never));
      return {code: 1, data: {}} as never;
    });
    vi.spyOn(messageApi, 'read').mockResolvedValue(undefined);
    vi.spyOn(messageApi, 'list').mockResolvedValue([
      {
        message_id: 1,
        message_group_name: '即将掉保',
        is_read: 0,
        receive_time: '2024-05-14 09:30:00',
        ext_info: {message_type: 3, id: 8101},
      },
      {
        message_id: 2,
        message_group_name: '拜访提醒',
        is_read: 0,
        receive_time: '2023-05-01 09:30:00',
        content: '<p>您与海棠火锅有约</p>',
        ext_info: {
          message_type: 7,
          id: 9201,
          oppoId: 8101,
          items: {time_icon: {value: '18:00~19:00', url: 'order-time.png'}, 备注: '送合同'},
        },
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
    const reminder = await screen.findByText('拜访提醒');
    expect(document.body.textContent).toContain('拜访提醒5-1 09:30您与海棠火锅有约18:00~19:00备注送合同查看');
    expect(document.body.textContent).toContain('即将掉保昨天09:30');
    fireEvent.click(reminder);
    await screen.findByText('拜访详情');
    await back();
    fireEvent.click(await screen.findByText('即将掉保'));
    await act(async () => tellUser({code: 1, data: {employee_id: 1, employee_sequence}}));
    await screen.findByText(view);
    await back();
    expect(screen.queryAllByLabelText('未读')).toEqual([]);
  },
);
