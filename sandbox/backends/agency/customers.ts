import type {AgentCustomerRow} from '../../../apps/agent/api/customers';
import type {ListAnswer} from '../../../apps/agent/api/lists';
import {type Answer, type Call, strict, needing} from '../../backend';
import {agencyCustomer} from '../../kinds/channel';
import type {AgencyAccount} from '../../world/agency';
import {followedIn} from '../../world/agency';
import {isActive} from '../../world/accounts';
import type {Company} from '../../world/companies';
import {type Figures, figuresFor, standingOf} from './figures';
import {
  accountsOf,
  followKinds,
  listFields,
  listPage,
  periodFields as days,
  setFollowed,
  withId,
} from './lists';

type Customer = {company: Company; accounts: readonly AgencyAccount[]};

function customersOf(call: Call): Customer[] {
  const customers = new Map<number, Customer & {accounts: AgencyAccount[]}>();
  for (const account of accountsOf(call)) {
    const {company} = account;
    const customer = customers.get(company.id) ?? {company, accounts: []};
    customer.accounts.push(account);
    customers.set(company.id, customer);
  }
  return [...customers.values()];
}

/** The figures of today have other names than those of a period. */
const todayFields = (figures: Figures): Partial<AgentCustomerRow> => ({
  advertiserCompanyTodayCost: figures.cost,
  advertiserCompanyTodayConvertCnt: figures.convertCnt,
  advertiserCompanyTodayCostPerConvert: figures.convertCost,
  advertiserCompanyTodayClickCnt: figures.clickCnt,
  advertiserCompanyTodayCostPerClick: figures.clickCost,
  advertiserCompanyTodayClickRatio: figures.clickRate,
  advertiserCompanyTodayShowCnt: figures.showCnt,
  advertiserCompanyTodayCostPerThousandShow: figures.showCost,
});
const periodFields = (figures: Figures): Partial<AgentCustomerRow> => ({
  advertiserCompanyCost: figures.cost,
  advertiserCompanyConvertCnt: figures.convertCnt,
  advertiserCompanyAvgConvertCnt: figures.convertCost,
  advertiserCompanyClickCnt: figures.clickCnt,
  advertiserCompanyAvgClickCost: figures.clickCost,
  advertiserCompanyClickRate: figures.clickRate,
  advertiserCompanyShowCnt: figures.showCnt,
  advertiserCompanyAvgShowCost: figures.showCost,
});

const standing = (accounts: readonly AgencyAccount[]): Partial<AgentCustomerRow> => {
  const {yesterday, cash, balance} = standingOf(accounts);
  return {
    advertiserCompanyYesCost: yesterday,
    advertiserCompanyYesCashCost: cash,
    totalBalance: balance,
  };
};

const customerList =
  (fieldsOf: typeof todayFields) =>
  (call: Call): ListAnswer<AgentCustomerRow> => {
    const {body = {}, world, person} = call;
    const followed = followedIn(world, person.id);
    const kinds: Record<string, (customer: Customer) => boolean> = {
      ACTIVE: ({accounts}) => accounts.some(({spender}) => isActive(spender)),
      ATTENTION: ({company}) => followed.has(String(company.id)),
    };
    const isWanted = kinds[body.optimizerAccountType] ?? (() => true);
    const customers = withId(customersOf(call), body.companyId, ({company}) => company.id).filter(isWanted);
    const figures = figuresFor(call, fieldsOf === periodFields ? body : {});
    return listPage(customers, body, {
      figures: some => figures(some.flatMap(({accounts}) => accounts)),
      row: ({item: {company, accounts}, figures: own}): AgentCustomerRow => ({
        companyId: company.id,
        companyName: company.name,
        top: followed.has(String(company.id)),
        ...standing(accounts),
        ...fieldsOf(own),
      }),
      summary: all => ({...standing(customers.flatMap(({accounts}) => accounts)), ...fieldsOf(all)}),
    });
  };

const follow =
  (isFollowed: boolean): Answer =>
  call => {
    const {body, world, person} = call;
    const [customer] = withId(customersOf(call), body?.companyId ?? 'none', ({company}) => company.id);
    setFollowed(followedIn(world, person.id), String(customer?.company.id), isFollowed);
  };

const path = 'POST /optimize/adv-company-manage/company-list';

const own = {companyId: agencyCustomer, ...followKinds};

export const customers = {
  [`${path}/realtime/`]: strict(
    {...own, ...listFields(['advertiserCompanyTodayCost'])},
    customerList(todayFields),
  ),
  [`${path}/history/`]: strict(
    {
      ...own,
      ...days,
      ...listFields([
        'advertiserCompanyCost',
        'advertiserCompanyConvertCnt',
        'advertiserCompanyAvgConvertCnt',
      ]),
    },
    needing(['beginDate', 'endDate'], customerList(periodFields)),
  ),
  [`${path}/top/add/`]: strict({companyId: agencyCustomer}, follow(true)),
  [`${path}/top/delete/`]: strict({companyId: agencyCustomer}, follow(false)),
};
