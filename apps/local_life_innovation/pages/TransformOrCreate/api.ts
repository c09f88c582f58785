import type {Id} from '@library/core/id';
import {call, listOf, type OperationOptions} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {type CountryCode, queryConfig} from '../../api/configuration';
import {getCustomerPrivateList, type LocalCustomerItem} from '../../api/customers';
import {reportMissing} from '../../api/reportMissing';
import {customerChanged, leadChanged} from '../../changes';
import type {TreeNode} from '../../components/tree';
import {COMPANY_TYPE, type CustomerRecord} from './model';

export type WireNode = {
  readonly code: Id;
  readonly desc: string;
  readonly children?: readonly WireNode[] | null;
};
type LevelQuery = {level: 1 | 2; parentCode?: Id | undefined};

const GET: OperationOptions = {method: 'GET'};
const industryTree = localServices.operation<LevelQuery, readonly WireNode[]>(
  '/app/localCustomer/industryTree',
  GET,
);
const cityTree = localServices.operation<LevelQuery & {restrictArea: true}, readonly WireNode[]>(
  '/app/localCustomer/cityTree',
  GET,
);
export const uidByUniqId = localServices.operation<{uniqId: string}, {uid?: Id}>(
  '/app/localCustomer/getUidByUniqId',
  GET,
);
type LocalCustomer = {localCustomer: Partial<CustomerRecord>};
const add = localServices.operation<LocalCustomer>('/app/localCustomer/add', {changes: customerChanged});
const transform = localServices.operation<LocalCustomer & {leadId: Id}>('/app/lead/transform', {
  changes() {
    customerChanged();
    leadChanged();
  },
});

const levelBelow = (parentCode: Id | undefined): LevelQuery =>
  parentCode === undefined ? {level: 1} : {level: 2, parentCode};

const read = (nodes: unknown): readonly TreeNode[] =>
  listOf<WireNode>(nodes).map(({code, desc, children}) => ({code, name: desc, children: read(children)}));

/** The industries below a code; without one the first level. */
export const getIndustryList = async (parentCode?: Id) =>
  read(await call(industryTree, levelBelow(parentCode)));
/** The cities of a province; without a code the provinces. */
export const getCityList = async (parentCode?: Id) =>
  read(await call(cityTree, {...levelBelow(parentCode), restrictArea: true}));

export const getUidByUniqId = async (uniqId: string) => (await call(uidByUniqId, {uniqId}))?.uid ?? '';
export const addCustomer = (localCustomer: CustomerRecord) => call(add, {localCustomer});
export const transformLead = ({leadId, ...localCustomer}: CustomerRecord) =>
  call(transform, {leadId, localCustomer});

/**
 * Whether a company has become a customer: had it been one before, the check would have refused it. Of a shopkeeper only
 * the user can tell, as others may have his name. A changed customer can be sent again.
 */
export async function isMade({localCustomerId, subject_type, company_info}: CustomerRecord) {
  if (localCustomerId) return false;
  if (subject_type !== COMPANY_TYPE.BUSINESS) return undefined;
  const {company_name} = company_info;
  const {items} = (await getCustomerPrivateList(company_name)) ?? {};
  return listOf<LocalCustomerItem>(items).some(({companyName}) => companyName === company_name);
}

const COUNTRY_CODES = 'bd_mobile_country_codes';

export async function fetchMobilePrefixData(): Promise<readonly CountryCode[]> {
  try {
    return listOf(await queryConfig(COUNTRY_CODES));
  } catch (error) {
    reportMissing(error, {fromPage: '动态配置获取失败', type: COUNTRY_CODES});
    throw error;
  }
}
