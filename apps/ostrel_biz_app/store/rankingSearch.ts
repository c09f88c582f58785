import {fieldsOf, reducerMirror} from '@library/core/store';

/** What the user has searched the rankings for, newest first, until the app ends. */
export type DataListPageState = {readonly customerSearchHistory: readonly string[]};

const field = fieldsOf<DataListPageState>();

export const {actions: dataListPageActions, reducer: dataListPageReducer} = reducerMirror(
  ['updateCustomerSearchHistory'],
  'DATA_DETAIL_PAGE',
  types => ({[types.updateCustomerSearchHistory]: field('customerSearchHistory')}),
  {customerSearchHistory: []} as DataListPageState,
);
