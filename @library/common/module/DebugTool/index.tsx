import {DebugSettings, watchAdminUser} from '@library/common/config';
import {lazyPart} from '@library/core/lazyPart';
import {useSyncExternalStore} from 'react';

const DebugTools = lazyPart(async () => (await import('./DebugTools')).DebugTools);

/** Draws nothing by itself. The tools come to the phones of those who may use them, and go with the sign-out. */
export function DebugToolEntry() {
  const isOpenToUser = useSyncExternalStore(watchAdminUser, DebugSettings.getDebugSwitch);
  return isOpenToUser && <DebugTools />;
}
