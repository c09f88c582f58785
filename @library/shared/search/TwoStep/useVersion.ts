import {StoreEmitter, useEmitterState} from '@library/core/store';
import {useOnceInSight} from '@library/shared/data';

const unchanged = new StoreEmitter(0);

/** Another one for each change of what is found, once the user sees it. */
export const useVersion = (changes = unchanged) => useOnceInSight(useEmitterState(changes));
