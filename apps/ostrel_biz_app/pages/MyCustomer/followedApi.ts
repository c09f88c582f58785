import {fetchCaller, listOf} from '@library/common/http';
import {DATA_GET_FOCUS_LIST} from '../../api/paths';

export type FollowedCustomer = {
  id?: number | string;
  name?: string;
  /** The state of the customer's approval. */
  customerStatus?: string;
  customerTag?: string;
  customerType?: string;
  hasBindAdvertiser?: string;
  /** The time since when the user follows the customer, as a text. */
  time?: string;
};

export const fetchFollowedCustomers = async (): Promise<readonly FollowedCustomer[]> =>
  listOf(await fetchCaller.get(DATA_GET_FOCUS_LIST));
