import {changeCount} from '@library/shared/data';

/** A visit has begun or ended: it stands in another list then. */
export const {changed: visitSigned, useChanges: useSigns} = changeCount();
