import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {type NavState, useNav} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import type {Option} from '@library/shared/pickers';
import {useEffect, useEffectEvent} from 'react';
import {accountApi, type Contact, GroupApprovalStatus} from './api';
import {useContactChanges} from './changes';

const none: readonly Contact[] = [];

export const optionOf = ({contactId = '', name, position, phone, groupApprovalStatus}: Contact): Option => ({
  value: contactId,
  label: name || phone || String(contactId),
  description: [position, phone, Number(groupApprovalStatus) === GroupApprovalStatus.APPROVING && '审批中']
    .filter(Boolean)
    .join(' · '),
});

/** The contact that `CreateContact` has saved, in the parameters with which it leads back. */
function newContactIn({params: {contactInfo}}: NavState): (Contact & {contactId: Id}) | undefined {
  const {contactId} = isRecord(contactInfo) ? (contactInfo as Contact) : {};
  return contactId ? {...(contactInfo as Contact), contactId} : undefined;
}

/** A company's contacts. `onCreated` gets the one that the user has just added in `CreateContact`. */
export function useContacts(companyId: Id, onCreated: (contact: Contact) => void) {
  const {data, state} = useRequest({
    request: () => call(accountApi.getContactList, {companyId}),
    defaultData: none,
    trigger: [companyId],
    refresh: useContactChanges(),
    onError: reason => console.log('CreateFollowRecord: contacts', reason),
  });
  const move = useNav();
  const take = useEffectEvent((latest: NavState) => {
    const contact = newContactIn(latest);
    if (contact) onCreated(contact);
  });
  useEffect(() => take(move), [move]);
  return {contacts: listOf<Contact>(data), state};
}
