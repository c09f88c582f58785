import type {Id} from '@library/core/id';
import {call, type OperationOptions} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';

/** The number of consent requests that can still be sent to a merchant. */
export type SendAllowance = {
  readonly residueCount?: number | null;
  readonly limit_count?: number | null;
  readonly frozenFlag?: boolean;
  readonly lastApplyBlockSeconds?: number;
};

export type Operate = {
  readonly status?: number;
  readonly saleStatus?: number;
  readonly sendAgentProtocol?: SendAllowance | null;
};

/** `tagStyle` is "error", "warning" or something plain; `tagDesc` explains the tag. */
export type CustomerTagItem = {
  readonly tagName: string;
  readonly tagStyle?: string;
  readonly tagDesc?: string;
};

export type LocalCustomerItem = {
  readonly localCustomerId: Id;
  readonly companyName?: string;
  readonly statusName?: string;
  /** 1 to 4, from red to grey. */
  readonly statusStyle?: number;
  readonly customerTags?: readonly CustomerTagItem[] | null;
  readonly customerType?: number;
  readonly uidBusinessStatus?: number;
  readonly categoryType?: number;
  readonly operate?: Operate | null;
  readonly protectionExpireTime?: string | null;
  readonly saleId?: Id | null;
  readonly saleName?: string | null;
  readonly uid?: Id;
};

export type PoiStore = {readonly poiName?: string; readonly poiId: Id; readonly address?: string};

type Page = {pageNumber?: number; pageSize?: number};
export type CustomerQuery = Page & {
  companyName?: string;
  customerTagCodes?: readonly Id[];
  onlyMyCooperationCustomer?: boolean;
  companyType?: number;
  orderBy?: {orderByField: string; order: number};
};
export type CustomerPage = {items?: readonly LocalCustomerItem[] | null; total?: number};

const GET: OperationOptions = {method: 'GET'};
const privateSea = localServices.operation<CustomerQuery & {portalSignFlag: true}, CustomerPage>(
  '/app/localCustomer/privateSea',
);
const cooperating = localServices.operation<CustomerQuery, CustomerPage>(
  '/app/localCustomer/cooperationCustomerList',
);
const stores = localServices.operation<
  Page & {localCustomerId: Id},
  {poiInfos?: readonly PoiStore[] | null; total?: number}
>('/app/localCustomer/relatedInfo', GET);
const groupBuyProtocol = localServices.operation<{localCustomerId: Id}>(
  '/app/localCustomer/sendOpenGroupBuyProtocol',
);
const agentProtocol = localServices.operation<{localCustomerId: Id}>(
  '/app/localCustomer/sendAgentOperationProtocol',
);

/** The query for a text, which is a part of the name. */
const queryOf = (asked: string | CustomerQuery): CustomerQuery =>
  typeof asked === 'string' ? {companyName: asked} : asked;

/** The customers that the user has claimed. */
export const getCustomerPrivateList = (asked: string | CustomerQuery) =>
  call(privateSea, {...queryOf(asked), portalSignFlag: true});
/** The customers that already work with the company. */
export const getCustomerCooperateList = (asked: string | CustomerQuery) => call(cooperating, queryOf(asked));
export const getCustomerPoiStoreInfo = (asked: Page & {localCustomerId: Id}) => call(stores, asked);
export const sendOpenGroupBuyProtocol = (localCustomerId: Id) => call(groupBuyProtocol, {localCustomerId});
export const sendAgentOperationProtocol = (localCustomerId: Id) => call(agentProtocol, {localCustomerId});
