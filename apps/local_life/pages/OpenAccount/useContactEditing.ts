import {createForm, type FormModel} from '@library/shared/forms';
import {useState} from 'react';
import {slowChecks} from '../../sameCustomer/model';
import {type AccountContact, type AccountValues, newContact} from './accountBody';

/** Without a place the contact is a new one. */
type Editing = {at: number | undefined; form: FormModel<AccountContact>};

/** One of the account's contacts is written on a page of its own, and counts once it is right. */
export function useContactEditing(account: FormModel<AccountValues>) {
  const [editing, setEditing] = useState<Editing>();
  const stop = () => setEditing(undefined);
  return {
    editing,
    stop,
    begin: (at?: number) =>
      setEditing({
        at,
        form: createForm(
          (at === undefined ? undefined : account.get('contacts')[at]) ?? newContact,
          slowChecks,
        ),
      }),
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
