import {StoreEmitter, useEmitterState} from '@library/core/store';
import {useOnceInSight} from '@library/shared/data';

const unchanged = new StoreEmitter(0);

/** A number that changes after each change of the records, as soon as the page is in front. */
export const useVersion = (changes = unchanged) => useOnceInSight(useEmitterState(changes));
