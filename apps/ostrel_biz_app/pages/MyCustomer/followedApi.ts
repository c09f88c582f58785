import {fetchCaller, listOf} from '@library/common/http';
import {DATA_GET_FOCUS_LIST} from '../../api/paths';

export type FollowedCustomer = {
  id?: number | string;
  name?: string;
  /** How far its approval has come. */
  customerStatus?: string;
  customerTag?: string;
  customerType?: string;
  hasBindAdvertiser?: string;
  /** Since when the user follows it, as it is shown. */
  time?: string;
};

export const fetchFollowedCustomers = async (): Promise<readonly FollowedCustomer[]> =>
  listOf(await fetchCaller.get(DATA_GET_FOCUS_LIST));
