import {fieldsOf, reducerMirror} from '@library/core/store';

type Customer = {
  /** A plan was changed that the list of plans shows as it was. */
  readonly needPlanRefresh: boolean;
};

const field = fieldsOf<Customer>();

export const {actions: customerActions, reducer: customerReducer} = reducerMirror(
  ['updatePlanRefresh'],
  'Customer',
  types => ({[types.updatePlanRefresh]: field('needPlanRefresh')}),
  {needPlanRefresh: false} as Customer,
);
