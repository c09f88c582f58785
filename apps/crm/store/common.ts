/*
 * Holds the choices of the list filters, which stay empty until `loadCommon.ts` dispatches what it
 * has fetched.
 */
import {fieldsOf, reducerMirror} from '@library/core/store';
import type {Option} from '@library/shared/pickers';

type Common = {
  /** The choices of the list's filters. */
  readonly customerStatusList: readonly Option[];
  readonly customerTypeList: readonly Option[];
};

const field = fieldsOf<Common>();

/**
 * `updatePageRefreshInfo` and `refreshInfo`, which other modules use on this slice, come from
 * `reducerMirror`.
 */
export const {actions: commonActions, reducer: commonReducer} = reducerMirror(
  ['receiveCustomerStatusList', 'receiveCustomerTypeList'],
  'COMMON',
  types => ({
    [types.receiveCustomerStatusList]: field('customerStatusList'),
    [types.receiveCustomerTypeList]: field('customerTypeList'),
  }),
  {customerStatusList: [], customerTypeList: []} as Common,
);
