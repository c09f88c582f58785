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
  /** "OS" for the outside staff, "IS" for the inside staff. */
  readonly employee_sequence?: string;
  readonly employee_sub_sequence?: string;
  /** The number of days for which a merchant stays in the pool. */
  readonly protection_days?: number;
};
/** The buttons that the user may see, by their codes. */
export type Rights = Readonly<Record<string, {readonly visible?: boolean}>>;

const userInfo = salesGet<object, Salesperson>('/auth/sale/info/');
const authCodes = salesPost<object, Rights>('/opportunity/permission/function/');

type Known = {user?: Salesperson; rights?: Rights};

export const salesperson = new StoreEmitter<Known>({});
onUserReset(() => salesperson.emit({}));

const quiet = {quiet: true};

/**
 * Whether the user has seen the host's page for missing rights. Each return to a page loads again, but must not open
 * that page once more.
 */
let hasReadRefusal = false;
onUserReset(() => {
  hasReadRefusal = false;
});

/** Loads the salesperson's data and rights. */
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
  // Some users have no such data. They can work without them.
  const user = told ?? {};
  salesperson.emit({...salesperson.value, user});
  const rights = await ask(authCodes);
  if (isSameUser()) salesperson.emit({user, rights: rights ?? {}});
});

/** The salesperson, after waiting for the data. */
export async function knownSalesperson(): Promise<Salesperson> {
  try {
    await loadSalesperson();
  } catch (error) {
    // If only the rights couldn't be loaded, the data are there.
    if (!salesperson.value.user) throw error;
  }
  return salesperson.value.user ?? {};
}

const sideOf = ({employee_sequence}: Salesperson): Side => (employee_sequence === 'OS' ? 'OS' : 'IS');

/** The user's staff, as far as it is known by now. */
export const likelySide = (): Side => sideOf(salesperson.value.user ?? {});

/** The user's staff, after waiting for the data. */
export const ownSide = async (): Promise<Side> =>
  sideOf(salesperson.value.user ?? (await knownSalesperson()));

/** Tries to load the salesperson until it succeeds, or until the returned function is called. */
export const awaitSalesperson = (): (() => void) =>
  tryUntilThere(() => loadSalesperson().then(() => true), {startsNow: true});
