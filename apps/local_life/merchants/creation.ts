import type {Id} from '@library/core/id';
import {call, callForBody, cleanFields, listOf} from '@library/shared/http';
import {merchantChanged, salesGet, salesPost} from '@library/shared/localLife';

export type NamedItem = {readonly id: Id; readonly name: string};

/** The industry that a back end finds for a product or a company. */
export type IndustryAnswer = {
  readonly main_product?: string | null;
  readonly industry_3_id?: Id | null;
  readonly industry_3_name?: string | null;
  readonly small_industry_3_id?: Id | null;
  readonly small_industry_3_name?: string | null;
};

export const OWNERSHIP = {FREE: 0, UNOWNED: 1, HELD: 2} as const;
export type CompanyCheck = IndustryAnswer & {
  readonly status?: number;
  readonly opportunity_id?: Id;
  readonly msg?: string;
};

export const COMPANY_STATUS = {NORMAL: 1, ABNORMAL: 2, NOT_EXIST: 3, USED_BEFORE: 4} as const;
export type ForcedCheck = {
  readonly company_status?: number;
  readonly province?: string;
  readonly city?: string;
  readonly msg?: string;
};

export type NewMerchant = {readonly opportunity_id?: Id};

export type City = {readonly province: string; readonly city: string};

export type ChoiceNode = {
  readonly name?: string;
  readonly id?: Id;
  readonly label?: string;
  readonly value?: Id;
  readonly children?: readonly ChoiceNode[] | null;
};
type Group = NamedItem & {readonly children: readonly Group[]};

const companyName = salesGet<{name: string}, CompanyCheck>('/opportunity/company_name/check/');
const forcedCheck = salesGet<{name: string}, ForcedCheck>('/opportunity/company_name/force_check/');
const claim = salesPost<{opportunity_id: Id}>('/opportunity/request/', {changes: merchantChanged});
const region = salesGet<City, {is_proxy?: boolean}>('/opportunity/check/region/');
const address = salesGet<{name: string; city: string}>('/is/opportunity/address/check/');
const industryOf = salesGet<{main_product: string}, IndustryAnswer>('/opportunity/industry/calculate/');
const cityLeader = salesGet<object, {is_city_leader?: boolean}>('/opportunity/is_city_leader/');
const create = salesPost<object, NewMerchant>('/opportunity/create/', {
  changes: merchantChanged,
});
const industries = salesGet<object, readonly ChoiceNode[]>('/opportunity/os/industry/');
const regions = salesGet<object, readonly ChoiceNode[]>('/region/show_regions/');

/** Industries and regions have different names for the same fields. */
const groupOf = ({name, label, id, value, children}: ChoiceNode): Group => ({
  name: name ?? label ?? '',
  id: id ?? value ?? '',
  children: listOf<ChoiceNode>(children).map(groupOf),
});

async function groupsOf(operation: typeof industries) {
  const nodes = await call(operation);
  if (!Array.isArray(nodes)) throw new Error('No list of industries or regions');
  return nodes.map(groupOf);
}

export const creationApi = {
  checkCompanyName: (name: string) => call(companyName, {name}),
  forceCheckCompanyName: (name: string) => callForBody(forcedCheck, {name}),
  claimOpportunity: (opportunity_id: Id) => callForBody(claim, {opportunity_id}),
  checkLocation: (city: City) => call(region, city),
  checkAddress: (name: string, {province, city}: City) => call(address, {name, city: `${province}-${city}`}),
  checkIsCityLeader: () => call(cityLeader, {}, {quiet: true}),
  getIndustryByProduct: (main_product: string) => call(industryOf, {main_product}),
  async createOpportunity(fields: object) {
    // The id stands beside the data, or in them.
    const answer = await callForBody(create, cleanFields(fields));
    return {...answer, ...answer.data};
  },
  industries: () => groupsOf(industries),
  regions: () => groupsOf(regions),
};
