import {startHost} from '@library/core/navigation/host.sample';
import {act, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customers, gateway} from '../../api/backends';
import {store} from '../../store';
import {customerDetailActions} from '../../store/customerDetail';
import {AccountList} from './AccountList';

const line = (biz_line: number, biz_line_name: string, account_count: number) => ({
  biz_line,
  biz_line_name,
  account_count,
});

it("opens the business line that was pressed, among the customer's own and not those seen last", async () => {
  const lines = [line(0, '广告', 4), line(3, 'Corrib', 2)];
  store.dispatch(
    customerDetailActions.receiveBizLineList({customerId: 60001, lines: [line(3, 'Corrib', 9)]}),
  );
  vi.spyOn(customers, 'send').mockResolvedValue({data: lines} as never);
  const asked = vi.spyOn(gateway, 'send').mockResolvedValue({data: {total: 0, details: []}} as never);
  const {next} = startHost({Start: () => null, AccountList}, store);
  await next('AccountList', {customer_id: 60105, biz_line: 3});
  await screen.findByRole('tab', {name: 'Corrib(2)', selected: true});
  await act(async () => {});
  expect(screen.queryByText('总计')).toBeNull();
  const first = {with_summary: true, is_active: true, page: 1, page_size: 10};
  expect(asked.mock.calls.map(([, fields]) => fields)).toContainEqual({
    customer_id: 60105,
    biz_line: 3,
    ...first,
  });
});
