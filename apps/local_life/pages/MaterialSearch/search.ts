import type {Id} from '@library/core/id';
import {call, listOf} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';

export type FoundMerchant = {readonly name: string; readonly id?: Id | null | undefined};

export type FoundAccount = {readonly enterpriseAccountName: string; readonly enterpriseAccountId?: Id | null};
export type FoundShop = {readonly poiName: string; readonly poiId?: Id | null};

type Fields = {readonly keyword?: string; readonly [field: string]: unknown};

const GET = {method: 'GET'} as const;
const enterprises = localServices.operation<Fields, readonly FoundAccount[]>(
  '/materials/enterpriseAccount/fuzzySearch',
  GET,
);
const shops = localServices.operation<Fields, readonly FoundShop[]>('/materials/poi/fuzzySearch', GET);

/** The objects that can be searched, by a part of their number or name. */
export const searchKinds = {
  enterpriseAccount: {
    idLabel: '企业号UID',
    nameLabel: '商户名称',
    find: async (fields: Fields): Promise<readonly FoundMerchant[]> =>
      listOf(await call(enterprises, fields)).map(row => ({
        name: row.enterpriseAccountName,
        id: row.enterpriseAccountId,
      })),
  },
  poi: {
    idLabel: 'POI ID',
    nameLabel: 'POI名称',
    find: async (fields: Fields): Promise<readonly FoundMerchant[]> =>
      listOf(await call(shops, fields)).map(row => ({name: row.poiName, id: row.poiId})),
  },
};

export type SearchKind = keyof typeof searchKinds;

/** Checks the key, because a link can have any text there. */
export const isSearchKind = (key: unknown): key is SearchKind =>
  typeof key === 'string' && Object.hasOwn(searchKinds, key);
