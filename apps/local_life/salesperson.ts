import {StoreEmitter} from '@library/core/store';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {call} from '@library/shared/http';
import {salesGet, salesPost} from '@library/shared/localLife';
import {describeSalesperson} from './events';

type Id = number | string;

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
let running: Promise<void> | undefined;

async function load() {
  const isSameUser = rememberUser();
  try {
    const user = salesperson.value.user ?? (await call(userInfo, {}, quiet));
    if (!user || !isSameUser()) return;
    describeSalesperson(user);
    salesperson.emit({...salesperson.value, user});
    const rights = await call(authCodes, {}, quiet);
    if (rights && isSameUser()) salesperson.emit({user, rights});
  } catch {
    // Asked again as soon as the app is before the user again.
  }
}

/** What the back end knows of the user, until all of it is there. */
export function loadSalesperson(): Promise<void> {
  if (salesperson.value.rights) return Promise.resolve();
  return (running ??= load().finally(() => (running = undefined)));
}
