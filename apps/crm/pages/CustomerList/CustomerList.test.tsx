import {navigationReducers} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {Provider as KitProvider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import {store} from '../../store';
import {CustomerList} from './CustomerList';

it('says how many customers there are once it knows', async () => {
  let isDown = true;
  vi.spyOn(customers, 'send').mockImplementation((async ({path}: {path: string}) => {
    if (!path.endsWith('/customer/query/')) return {data: []};
    if (isDown) throw new Error('offline');
    return {data: {total_count: 1, items: [{customer_id: 60001, customer_name: '晨光美妆'}]}};
  }) as never);
  render(
    <Provider store={storeFactory(navigationReducers)} context={context}>
      <Provider store={store}>
        <KitProvider>
          <CustomerList isComponent />
        </KitProvider>
      </Provider>
    </Provider>,
  );
  const retry = await screen.findByText('刷新');
  expect(screen.queryByText(/客户共计/)).toBeNull();
  isDown = false;
  fireEvent.click(retry);
  await screen.findByText('客户共计 1个');
});
