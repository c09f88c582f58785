import {changeCount} from '@library/shared/data';

/** Of which projects the user follows. */
export const {changed: followChanged, useChanges: useFollowChanges} = changeCount();
