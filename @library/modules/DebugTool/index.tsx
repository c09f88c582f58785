import {DebugSettings, watchAdminUser} from '@library/common/config';
import {lazyPart} from '@library/core/lazyPart';
import {useSyncExternalStore} from 'react';

const DebugTools = lazyPart(async () => (await import('./DebugTools')).DebugTools);

/** Loads the debug tools for users who may use them, and removes them at sign-out. */
export function DebugToolEntry() {
  const isOpenToUser = useSyncExternalStore(watchAdminUser, DebugSettings.getDebugSwitch);
  return isOpenToUser && <DebugTools />;
}
