import {changeCount} from '@library/shared/data';

const {changed, useChanges: useOpportunityChanges} = changeCount();
export {useOpportunityChanges};

/** Tells the lists once a request that changes opportunities has ended: it may have done so without an answer. */
export const changing =
  <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    try {
      return await request(...args);
    } finally {
      changed();
    }
  };
