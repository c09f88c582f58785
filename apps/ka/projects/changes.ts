import {changeCount} from '@library/shared/data';

/** Tells lists that the user has begun or stopped to follow a project. */
export const {changed: followChanged, useChanges: useFollowChanges} = changeCount();
