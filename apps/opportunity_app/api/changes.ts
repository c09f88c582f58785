import {changeCount} from '@library/shared/data';

const {changed, useChanges: useOpportunityChanges} = changeCount();
export {useOpportunityChanges};

/** Tells the lists once a request that changes opportunities has succeeded. */
export const changing =
  <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    const answer = await request(...args);
    changed();
    return answer;
  };
