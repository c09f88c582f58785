import {type Action, reducerMirror} from '@library/core/store';

/** State that the lent lists share between their tabs and the two pages. */
export type CustomerPageState = Readonly<Record<string, unknown>>;

export const {actions: customerPageActions, reducer} = reducerMirror(
  ['update'],
  'OSTREL_CUSTOMER_PAGE',
  types => ({
    [types.update]: (state, {payload}: Action<CustomerPageState>) => ({...state, ...payload}),
  }),
  {} as CustomerPageState,
);
