import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {gateway} from '../../api/gateway';
import {ReportExport} from './ReportExport';

it('says that the types could not be loaded, not that there are none', async () => {
  const send = vi.spyOn(gateway, 'send').mockRejectedValue(new Error('offline'));
  render(
    <InHost>
      <ReportExport />
    </InHost>,
  );
  await vi.waitFor(() => expect(send).toHaveBeenCalled());
  fireEvent.click(screen.getByText('导出类型'));
  await screen.findByText('加载失败');
  expect(screen.queryByText('暂无可选项')).toBeNull();
  send.mockResolvedValue({code: 200, data: {items: [{key: 1, value: '拜访明细'}]}} as never);
  fireEvent.click(screen.getByText('重试'));
  expect(await screen.findAllByText('拜访明细')).not.toHaveLength(0);
});
