import {InHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {fireEvent, render, screen} from '@testing-library/react';
import {it, vi} from 'vitest';
import {PoolList} from './PoolList';

it('says how many merchants there are once it knows', async () => {
  const send = vi.spyOn(localSales, 'send').mockRejectedValueOnce(new Error('offline'));
  send.mockResolvedValue({data: [{id: 8101, name: '海棠火锅'}], total: 1} as never);
  render(
    <InHost>
      <PoolList side="OS" />
    </InHost>,
  );
  const retry = await screen.findByText('刷新');
  screen.getByText('OS私有库总计 -- 个');
  fireEvent.click(retry);
  await screen.findByText('OS私有库总计 1 个');
});
