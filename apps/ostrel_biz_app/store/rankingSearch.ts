import {fieldsOf, reducerMirror} from '@library/core/store';

/** The user's searches in the rankings, newest first, kept until the app ends. */
export type DataListPageState = {readonly customerSearchHistory: readonly string[]};

const field = fieldsOf<DataListPageState>();

export const {actions: dataListPageActions, reducer: dataListPageReducer} = reducerMirror(
  ['updateCustomerSearchHistory'],
  'DATA_DETAIL_PAGE',
  types => ({[types.updateCustomerSearchHistory]: field('customerSearchHistory')}),
  {customerSearchHistory: []} as DataListPageState,
);
