import {hosts} from '@library/common/config';
import {fetchCaller, listOf} from '@library/common/http';
import {GET_CONTRACT_LIST, makeFullPath} from '@library/common/http/paths';
import type {ContractRecord} from '@library/components/ContractCard';
import type {CustomerId} from './customers';

const followed = (path: string) => makeFullPath(`/cms_bff/basic/brellow_cloud/${path}`, hosts.host);
const FOLLOWED_IDS = followed('getCrmFocusCustomIdList');
const FOLLOW = followed('updateCrmFocusCustomList');

export type FollowedId = {customId: CustomerId};

/** The customer data of the host's own back end. Its client shows a toast for a lost connection. */
export const portalApi = {
  getContractList: async (query: {
    customerId: CustomerId;
    page: number;
    size: number;
  }): Promise<readonly ContractRecord[]> => listOf(await fetchCaller.get(GET_CONTRACT_LIST, {params: query})),

  /** The ids of the customers that the user follows. */
  getFocusIdList: async (): Promise<readonly string[]> =>
    listOf<FollowedId>(await fetchCaller.get(FOLLOWED_IDS)).map(({customId}) => String(customId)),
  focusCustomer: (customId: CustomerId, focus: boolean): Promise<unknown> =>
    fetchCaller.post(FOLLOW, {customId, focus}),
};
