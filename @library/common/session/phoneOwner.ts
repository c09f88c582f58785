import appEventBus from '@library/core/eventBus';
import {SplashScreen} from '@platform/splash';
import {deviceStorage} from '@platform/storage';
import {AppAfterLoginSetting} from './appAfterLogin';
import appStorage, {USER_HAS_AGREE_LAWS, USER_HAS_READ_AND_AGREE_LAWS} from './storage';
import type {UserInfo} from './types';
import {userInstance} from './user';

/** Whose things lie in the app's storage. */
const OWNER_KEY = 'user';

async function clearAllBut(...keys: readonly string[]) {
  const read = async (key: string) => [key, await appStorage.getItem(key).catch(() => null)] as const;
  const kept = await Promise.all(keys.map(read));
  await appStorage.clear();
  for (const [key, value] of kept) if (value !== null) await appStorage.setItem(key, value);
}

/** A session that ran out has left its user's things behind. The next user gets none of them. */
export async function takeOverPhone({employeeId}: UserInfo) {
  const owner = await deviceStorage.getItem(OWNER_KEY).catch(() => null);
  if (owner !== null && owner !== String(employeeId)) {
    // What the next user has agreed to before he signed in is his own.
    await clearAllBut(USER_HAS_AGREE_LAWS, USER_HAS_READ_AND_AGREE_LAWS, AppAfterLoginSetting.key).catch(
      () => {},
    );
    // The sign-in page comes back with the empty store: nobody should take that for a refusal.
    SplashScreen.show();
    appEventBus.resetStore();
    // Of the session that is held by now: a newer sign-in may have begun.
    userInstance.setToken(userInstance.getToken()).catch(() => {});
  }
  await deviceStorage.setItem(OWNER_KEY, String(employeeId)).catch(() => {});
}

/** Leaves nothing to take over: that would send the next user back to the first page while he signs in. */
export async function leavePhone() {
  await clearAllBut(AppAfterLoginSetting.key);
  await deviceStorage.removeItem(OWNER_KEY);
}
