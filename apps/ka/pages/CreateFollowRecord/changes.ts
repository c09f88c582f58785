import {changeCount} from '@library/shared/data';

/**
 * Renews the list of contacts in the form for follow-up records. It needs this where `CreateContact` didn't lead back
 * with the new contact: the page was left early, or the answer was lost.
 */
export const {changed: contactsChanged, useChanges: useContactChanges} = changeCount();
