import {InHost} from '@library/core/navigation/host.sample';
import {render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import {store} from '../../store';
import {CustomerSearchList} from './CustomerSearchList';

it('searches anew when the same words are submitted once more, also for a name with a number in front', async () => {
  const send = vi.spyOn(customers, 'send').mockRejectedValueOnce(new Error('offline'));
  send.mockResolvedValue({data: {total_count: 1, items: [{customer_id: 60001, customer_name: '7号面馆'}]}});
  const search = (searches: number) => (
    <InHost app={store}>
      <CustomerSearchList searchText="7号" searches={searches} />
    </InHost>
  );
  const {rerender} = render(search(1));
  await screen.findByText('获取数据失败');
  rerender(search(2));
  await screen.findByText('7号面馆');
  expect(send).toHaveBeenCalledTimes(2);
  expect(send.mock.lastCall?.[1]).toMatchObject({customer_name: '7号'});
});
