import {fieldsOf, reducerMirror} from '@library/core/store';
import type {BizLineEntry, CustomerId} from '../api/customers';

/** The customer whose accounts are shown, and its business lines, which are the tabs of the account list. */
type CustomerDetail = {
  readonly bizLineList: {readonly customerId?: CustomerId; readonly lines: readonly BizLineEntry[]};
};

const field = fieldsOf<CustomerDetail>();

export const {actions: customerDetailActions, reducer: customerDetailReducer} = reducerMirror(
  ['receiveBizLineList'],
  'CustomerDetail',
  types => ({[types.receiveBizLineList]: field('bizLineList')}),
  {bizLineList: {lines: []}} as CustomerDetail,
);
