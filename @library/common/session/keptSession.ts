import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';

/**
 * A stored session with which the app couldn't be opened, because the back ends couldn't be reached. It may still be
 * valid.
 */
export type KeptSession = {readonly reason: string; readonly isAuditor: boolean};

export const keptSession = new StoreEmitter<KeptSession | undefined>(undefined);

onUserReset(() => keptSession.emit(undefined));
