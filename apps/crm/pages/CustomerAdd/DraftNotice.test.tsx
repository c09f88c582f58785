import {InHost} from '@library/core/navigation/host.sample';
import {createForm} from '@library/shared/forms';
import {act, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {readDraft, removeDraft} from '../../report/draft';
import type {ReportValues} from '../../report/values';
import {DraftNotice} from './DraftNotice';

it('keeps what the user has written, with its customer, but not what the page has filled in', async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 9, 30)});
  const company = {customer_name: '晨光美妆', certificate_id: '9131'};
  const form = createForm<ReportValues>({customer_name_info: company});
  render(
    <InHost params={{}}>
      <DraftNotice form={form} reported={{customer_id: 60001, sale_id: 1000012}} />
    </InHost>,
  );
  const wait = () => act(() => vi.advanceTimersByTimeAsync(1000));
  await wait();
  expect(await readDraft()).toBeUndefined();
  act(() => form.set({contact_name: '刘敏'}));
  await wait();
  screen.getByText('填写内容实时保存: 05-15 09:30');
  expect(await readDraft()).toEqual({
    customerName: '晨光美妆',
    customerId: 60001,
    sale_id: 1000012,
    draftDate: '2024-05-15 09:30',
    value: {customer_name_info: company, contact_name: '刘敏'},
  });

  // What was typed just before a report was saved doesn't come back.
  act(() => form.set({contact_name: '刘敏敏'}));
  removeDraft();
  await wait();
  expect(await readDraft()).toBeUndefined();
});
