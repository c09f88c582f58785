import type {Id} from '@library/core/id';
import {createForm, type FormModel, keepForm} from '@library/shared/forms';
import {useState} from 'react';
import {slowChecks} from '../../sameCustomer/model';
import {type AccountContact, type AccountValues, keptContacts, newContact} from './accountBody';

/** A new contact has no place yet. */
type Editing = {at: number | undefined; form: FormModel<AccountContact>};

/** Edits one contact of the account in a form of its own. It goes into the account when it has no faults. */
export function useContactEditing(merchant: Id, account: FormModel<AccountValues>) {
  const [editing, setEditing] = useState<Editing>();
  const nameOf = (at: number | undefined) => `${merchant}/${at ?? 'new'}`;
  const stop = () => {
    if (editing) keptContacts.forget(nameOf(editing.at));
    setEditing(undefined);
  };
  return {
    editing,
    stop,
    begin(at?: number) {
      const start = (at === undefined ? undefined : account.get('contacts')[at]) ?? newContact;
      const form = createForm(start, slowChecks);
      form.set(keptContacts.changesOf(nameOf(at), start));
      keepForm(keptContacts, nameOf(at), form, () => start);
      setEditing({at, form});
    },
    keep() {
      if (!editing) return;
      const {at, form} = editing;
      const before = account.get('contacts');
      const contacts = at === undefined ? [...before, form.values()] : before.with(at, form.values());
      account.set({contacts});
      stop();
    },
  };
}
