import {changeCount} from '@library/shared/data';

/** Tells the lists once a request that changes their rows has ended: it may have done so without an answer. */
const tellingOf =
  (changed: () => void) =>
  <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    try {
      return await request(...args);
    } finally {
      changed();
    }
  };

const opportunities = changeCount();
export const useOpportunityChanges = opportunities.useChanges;
export const changing = tellingOf(opportunities.changed);

const customers = changeCount();
export const useCustomerChanges = customers.useChanges;
export const changingCustomers = tellingOf(customers.changed);

/** For what only the opportunity's own page shows: that asks again by itself, except where it got no answer. */
export const maybeChanging =
  <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    try {
      return await request(...args);
    } catch (error) {
      opportunities.changed();
      throw error;
    }
  };
