import {useForm} from '@library/shared/forms';
import {render, screen, waitFor} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import type {ReportValues} from '../../report/values';
import {CustomerTypeFields} from './CustomerTypeFields';

const types = [
  {
    value: 1,
    label: '直客',
    children: [
      {value: 11, label: '品牌直客'},
      {value: 12, label: '效果直客'},
    ],
  },
];

function Fields({customer_type}: ReportValues) {
  return (
    <CustomerTypeFields
      form={useForm<ReportValues>({customer_type})}
      saleId={1000011}
      isNameLocked
      draftValues={undefined}
      collectFuncOperate={() => {}}
      onCustomerTypeChange={() => {}}
    />
  );
}

it.each([
  ["keeps a customer's type", [1, 12], '效果直客', [1, 12]],
  ['begins with the first type where that is no longer offered', [2, 21], '品牌直客', [1, 11]],
])('%s', async (_case, customer_type, label, asked) => {
  const send = vi.spyOn(customers, 'send').mockImplementation((async ({path}: {path: string}) => ({
    data: {items: path.includes('customer_type') ? types : []},
  })) as never);
  render(
    <Provider>
      <Fields customer_type={customer_type} />
    </Provider>,
  );
  await screen.findByText(label);
  await waitFor(() => expect(send.mock.lastCall?.[1]).toMatchObject({customer_type: asked}));
});
