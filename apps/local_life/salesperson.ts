import type {Id} from '@library/core/id';
import {StoreEmitter} from '@library/core/store';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {oncePerUser} from '@library/shared/data';
import {call, hasNoRights} from '@library/shared/http';
import {salesGet, salesPost} from '@library/shared/localLife';
import {describeSalesperson} from './events';

export type Salesperson = {
  readonly employee_id?: Id;
  readonly employee_name?: string;
  readonly employee_city?: string;
  readonly employee_department_id?: Id;
  readonly employee_department_name?: string;
  /** "OS" meets merchants outside, "IS" calls them. */
  readonly employee_sequence?: string;
  readonly employee_sub_sequence?: string;
  /** For how long a merchant stays his. */
  readonly protection_days?: number;
};
/** Which buttons he sees, by their codes. */
export type Rights = Readonly<Record<string, {readonly visible?: boolean}>>;

const userInfo = salesGet<object, Salesperson>('/auth/sale/info/');
const authCodes = salesPost<object, Rights>('/opportunity/permission/function/');

type Known = {user?: Salesperson; rights?: Rights};

export const salesperson = new StoreEmitter<Known>({});
onUserReset(() => salesperson.emit({}));

const quiet = {quiet: true};

/** What the back end knows of the user. */
export const loadSalesperson = oncePerUser(async () => {
  const isSameUser = rememberUser();
  const told = salesperson.value.user ?? (await call(userInfo, {}, quiet));
  if (!isSameUser()) return;
  if (told) describeSalesperson(told);
  // Of some the back end knows nothing more: they work all the same.
  const user = told ?? {};
  salesperson.emit({...salesperson.value, user});
  const rights = await call(authCodes, {}, quiet);
  if (isSameUser()) salesperson.emit({user, rights: rights ?? {}});
});

/** The user, as soon as he is known. */
export async function knownSalesperson(): Promise<Salesperson> {
  try {
    await loadSalesperson();
  } catch (error) {
    // His rights may be what was lost.
    if (!salesperson.value.user) throw error;
  }
  return salesperson.value.user ?? {};
}

/** Pages wait for it: it is asked for until it is there, or until the function that this gives is called. */
export const awaitSalesperson = (): (() => void) =>
  tryUntilThere(() => loadSalesperson().then(() => true, hasNoRights), {startsNow: true});
