import {appStorage} from '@library/common/session';
import {expect, it} from 'vitest';
import {DRAFT_KEY, readDraft} from './draft';

it('reads what fits of a stored draft, also a certificate that is a record of its own', async () => {
  const certificate = {certificate_id: '9131', certificate_type: 1, isManual: true};
  const value = {contact_name: '刘敏', product_ids: 'all', certificate};
  await appStorage.setItem(
    DRAFT_KEY,
    JSON.stringify({customerId: 60001, draftDate: '2024-05-15 09:00', value}),
  );
  expect(await readDraft()).toEqual({
    customerId: 60001,
    draftDate: '2024-05-15 09:00',
    value: {contact_name: '刘敏', certificate_id: '9131', certificate_type: 1},
  });
});
