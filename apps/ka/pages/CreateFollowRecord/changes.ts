import {changeCount} from '@library/shared/data';

/** A contact whose page was left before it was saved, or whose answer was lost, leads nobody to the form. */
export const {changed: contactsChanged, useChanges: useContactChanges} = changeCount();
