import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import {store} from '../../store';
import {CustomerList} from './CustomerList';

it('says how many customers there are once it knows, and asks again for what they are filtered by once the network is back', async () => {
  let isDown = true;
  vi.spyOn(customers, 'send').mockImplementation((async ({path}: {path: string}) => {
    if (isDown) throw new Error('offline');
    if (path.endsWith('/customer_status/')) return {data: [{key: 3, value: '审批通过'}]};
    if (!path.endsWith('/customer/query/')) return {data: []};
    return {data: {total_count: 1, items: [{customer_id: 60001, customer_name: '晨光美妆'}]}};
  }) as never);
  render(
    <InHost app={store}>
      <CustomerList isComponent />
    </InHost>,
  );
  await screen.findByText('刷新');
  expect(screen.queryByText(/客户共计/)).toBeNull();
  isDown = false;
  act(retryFailedLoads);
  await screen.findByText('客户共计 1个');
  fireEvent.click(screen.getByText('筛选'));
  await screen.findByText('审批通过');
});
