import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {cardSettingsApi} from './cardSettings';
import {CustomComponentPage} from './CustomComponentPage';

it('restores no defaults before they are loaded, or where there are none, and then saves nothing', async () => {
  const cards = [{id: 1, code: 'a', appKey: 'crm', name: '今日客户', order: 1, show: true}];
  const read = vi.spyOn(cardSettingsApi, 'read').mockRejectedValueOnce(new Error('offline'));
  const save = vi.spyOn(cardSettingsApi, 'save').mockResolvedValue(undefined);
  const {unmount} = render(
    <InHost params={{moduleId: 50}}>
      <CustomComponentPage />
    </InHost>,
  );
  await screen.findByText('加载失败');
  const restore = () => {
    fireEvent.click(screen.getByText('恢复默认'));
    for (const button of screen.queryAllByText('确定')) fireEvent.click(button);
  };
  restore();

  read.mockResolvedValue({employeeConfig: cards, defaultConfig: []});
  act(retryFailedLoads);
  await screen.findByText('今日客户');
  restore();
  unmount();
  expect(save).not.toHaveBeenCalled();
});
