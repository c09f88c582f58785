import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {gateway} from '../../api/gateway';
import {CheckManage} from './CheckManage';

it('offers to load a list again beside the other one, which may hold a visit it knows little of', async () => {
  vi.spyOn(Toast, 'error').mockReturnValue(1);
  let isBroken = true;
  vi.spyOn(gateway, 'send').mockImplementation(async ({path}) => {
    if (!path.includes('to_sign_in')) {
      const visit = {id: 9101, status: 77, visit_type: 1, obj_name: '晨光', create_time: null};
      return {code: 200, data: {items: [visit]}} as never;
    }
    if (isBroken) throw new Error('offline');
    return {code: 200, data: {items: [{id: 9102, status: 5, visit_type: 4, obj_name: '展会'}]}} as never;
  });
  startHost({CheckManage});
  await screen.findByText('客户：晨光');
  screen.getByText('签到时间：--');
  isBroken = false;
  fireEvent.click(screen.getByText('重试'));
  await screen.findByText('其他：展会');
  await waitFor(() => expect(screen.queryByText('重试')).toBeNull());
});
