import {isRecord} from '@library/core/isRecord';
import {whenQuiet} from '@library/core/quiet';
import axios from 'axios';
import {DeviceEventEmitter} from 'react-native';
import {RequestUtils} from '../session/requestUtils';
import {BASE_CONFIG, PROD_CONFIG} from './hosts';
import {settings} from './settings';

const NOBODY = -1;

let administrators: readonly unknown[] = settings.adminUsers;
let employeeId: unknown = NOBODY;

const CHANGED = 'ADMIN_USERS_CHANGED';
const tell = () => DeviceEventEmitter.emit(CHANGED);

/** Calls back when it may have changed whether the user is an administrator. */
export const watchAdminUser = (changed: () => void) => {
  const subscription = DeviceEventEmitter.addListener(CHANGED, changed);
  return () => subscription.remove();
};

/** Whether the signed-in employee may use the debug tools. */
export const isAdminUser = () => administrators.includes(employeeId);

/** The list widens by what the remote configuration names; it always comes from the production service. */
async function refresh() {
  const {data} = await axios.get<{data?: unknown}>(`${PROD_CONFIG.kestryHost}zorn_admin_users`, {
    headers: {[RequestUtils.getAuthSessionKey()]: RequestUtils.getToken()},
    timeout: BASE_CONFIG.timeout,
  });
  const named = Array.isArray(data?.data) ? data.data.filter(isRecord).map(({id}) => id) : [];
  administrators = [...new Set([...named, ...administrators])];
  tell();
}

let refreshing: Promise<void> | undefined;

/** Settles when the list has come for the signed-in employee, or has failed to. */
export async function administratorsKnown() {
  // Without the list, the known administrators stay.
  if (employeeId !== NOBODY) await (refreshing ??= refresh().catch(() => {}));
}

DeviceEventEmitter.addListener('UPDATE_USER_AUTH_ROLE', (user?: {employeeId?: number}) => {
  employeeId = user?.employeeId || NOBODY;
  tell();
  refreshing = undefined;
  if (employeeId !== NOBODY) whenQuiet(() => void administratorsKnown());
});
