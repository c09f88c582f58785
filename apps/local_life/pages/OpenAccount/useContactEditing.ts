import {createForm, type FormModel} from '@library/shared/forms';
import {useState} from 'react';
import {type AccountContact, type AccountValues, newContact} from './accountBody';

/** A new contact has no place yet. */
type Editing = {at: number | undefined; form: FormModel<AccountContact>};

/** Edits one contact of the account in a form of its own. It goes into the account when it has no faults. */
export function useContactEditing(account: FormModel<AccountValues>) {
  const [editing, setEditing] = useState<Editing>();
  const stop = () => setEditing(undefined);
  return {
    editing,
    stop,
    begin(at?: number) {
      const start = (at === undefined ? undefined : account.get('contacts')[at]) ?? newContact;
      setEditing({at, form: createForm(start)});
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
