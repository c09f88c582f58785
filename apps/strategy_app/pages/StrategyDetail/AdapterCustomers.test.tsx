import {InHost} from '@library/core/navigation/host.sample';
import {render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {strategyApi} from '../../api/strategies';
import {AdapterCustomers} from './AdapterCustomers';

it('shows all of a long customer name', async () => {
  const customerName = '晴川（武汉）便民生活服务与社区商业零售连锁有限公司';
  const items = [{customerId: 60106, customerName}];
  vi.spyOn(strategyApi.getAdapterCustomerList.backend, 'send').mockResolvedValue({
    data: {items, total: 1},
  } as never);
  render(
    <InHost>
      <AdapterCustomers strategyId={3} />
    </InHost>,
  );
  expect(getComputedStyle(await screen.findByText(customerName)).whiteSpace).toBe('pre-wrap');
});
