import {call, listOf} from '@library/shared/http';
import {API, type CustomerQuery} from './endpoints';
import type {ShareCustomer} from './types';

/** A page of the user's own customers. */
export async function getCustomers(query: CustomerQuery) {
  const {items, total = 0} = (await call(API.searchCustomer, query)) ?? {};
  return {items: listOf<ShareCustomer>(items), total};
}

/** Whether the user may choose the customer for whom he shares something. */
export async function hasShareCustomerAuth(): Promise<boolean> {
  const answer = await call(API.hasAuth, {authCode: 'app_portal.customer.query', authTypeInt: 0});
  return answer?.hasAuth === true;
}
