import {byItself, rememberAsking} from '@library/core/byItself';
import type {Id} from '@library/core/id';
import {StoreEmitter} from '@library/core/store';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {oncePerUser} from '@library/shared/data';
import {call, hasNoRights, type Operation} from '@library/shared/http';
import {salesGet, salesPost} from '@library/shared/localLife';
import {describeSalesperson} from './events';
import type {Side} from './merchants/views';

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

/** He has read that he has no rights here: each time that a page is in front it is asked for again. */
let hasReadRefusal = false;
onUserReset(() => {
  hasReadRefusal = false;
});

/** What the back end knows of the user. */
export const loadSalesperson = oncePerUser(async () => {
  const isSameUser = rememberUser();
  const asBefore = hasReadRefusal ? byItself : rememberAsking();
  const ask = async <Data>(operation: Operation<object, Data>) => {
    try {
      return await asBefore(() => call(operation, {}, quiet));
    } catch (failure) {
      if (isSameUser()) hasReadRefusal ||= hasNoRights(failure);
      throw failure;
    }
  };
  const told = salesperson.value.user ?? (await ask(userInfo));
  if (!isSameUser()) return;
  if (told) describeSalesperson(told);
  // Of some the back end knows nothing more: they work all the same.
  const user = told ?? {};
  salesperson.emit({...salesperson.value, user});
  const rights = await ask(authCodes);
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

/** In which view he sees a merchant: waits until that is known. */
export async function ownSide(): Promise<Side> {
  const {employee_sequence} = salesperson.value.user ?? (await knownSalesperson());
  return employee_sequence === 'OS' ? 'OS' : 'IS';
}

/** Pages wait for it: it is asked for until it is there, or until the function that this gives is called. */
export const awaitSalesperson = (): (() => void) =>
  tryUntilThere(() => loadSalesperson().then(() => true), {startsNow: true});
