import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';

/** The back ends can't be reached, or fail: the app couldn't be opened, but the session is stored and may be good. */
export type KeptSession = {readonly reason: string; readonly isAuditor: boolean};

export const keptSession = new StoreEmitter<KeptSession | undefined>(undefined);

onUserReset(() => keptSession.emit(undefined));
