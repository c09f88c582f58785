import {render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi} from '../../api/operations';
import {NewDataTip} from './NewDataTip';

it('announces new figures in their first days, and asks for nothing later', async () => {
  const ask = vi
    .spyOn(bizAnalysisApi.getRealtimeComponentAuth.backend, 'send')
    .mockResolvedValue({data: {items: ['mini_game_real_time_cost_tab', 'app_real_time_cost_tab', 'other']}});
  const tip = <NewDataTip storageKey="tip" scope={{departmentId: 1}} />;
  vi.setSystemTime('2024-07-11T09:00:00+08:00');
  render(tip).unmount();
  expect(ask).not.toHaveBeenCalled();

  vi.setSystemTime('2024-07-10T09:00:00+08:00');
  render(tip);
  await screen.findByText('新增APP、小游戏数据！');
});
