import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {type NavState, useNav} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import type {Option} from '@library/shared/pickers';
import {useState} from 'react';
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

/** The page for new contacts leads here with the one that it has saved. */
function newContactIn({params: {contactInfo}}: NavState): (Contact & {contactId: Id}) | undefined {
  const {contactId} = isRecord(contactInfo) ? (contactInfo as Contact) : {};
  return contactId ? {...(contactInfo as Contact), contactId} : undefined;
}

/** Whom the salespeople know at a company, those included that the user has just entered on the next page. */
export function useContacts(companyId: Id, onCreated: (contactId: Id) => void) {
  const {data, error, reload} = useRequest({
    request: async () => (await accountApi.getContactList({companyId})).data,
    defaultData: none,
    trigger: [companyId],
    refresh: useContactChanges(),
    skip: companyId === '',
    keepData: true,
    onError: reason => console.log('CreateFollowRecord: contacts', reason),
  });

  const [created, setCreated] = useState(none);
  const move = useNav();
  const [seen, setSeen] = useState<NavState>();
  if (move !== seen) {
    setSeen(move);
    const contact = newContactIn(move);
    if (contact) {
      setCreated([contact, ...created]);
      onCreated(contact.contactId);
    }
  }

  const loaded = Array.isArray(data) ? data : none;
  const isLoaded = (one: Contact) =>
    loaded.some(({contactId}) => String(contactId) === String(one.contactId));
  return {
    options: [...created.filter(one => !isLoaded(one)), ...loaded].map(optionOf),
    /** Nobody is told that the list could not be loaded: whoever looks for it makes it try again. */
    tryAgain: () => {
      if (error !== undefined) void reload({isSilent: true});
    },
  };
}
