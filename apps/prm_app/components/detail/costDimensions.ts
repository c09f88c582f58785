import type {OptionValue} from '@library/shared/pickers';

/** By whom costs are broken down, as most back ends number them. */
export const CostDimension = {department: 2, sales: 4, group: 5, agent: 6, customer: 3} as const;

const {department, sales, group, agent, customer} = CostDimension;

const ofDepartments = [
  {label: '部门', value: department as number},
  {label: '销售', value: sales},
];
const ofCustomers = [
  {label: '集团', value: group as number},
  {label: '代理', value: agent},
  {label: '客户', value: customer},
];

/** Where nothing else can be asked for. */
export const agentThenCustomer = [
  {label: '代理', value: agent as number},
  {label: '客户', value: customer},
];

/** A salesperson has no departments. */
export const costDimensions = (hasDepartment: boolean) =>
  hasDepartment ? [...ofDepartments, ...ofCustomers] : ofCustomers;

export type BelowFields = {
  advCompanyId?: OptionValue;
  agentCompanyId?: OptionValue;
  agentGroupCode?: OptionValue;
};
type Below = BelowFields & {dimension: number};

const ways: Readonly<Record<number, (id: OptionValue) => Below>> = {
  [customer]: advCompanyId => ({advCompanyId, dimension: agent}),
  [agent]: agentCompanyId => ({agentCompanyId, dimension: customer}),
  [group]: agentGroupCode => ({agentGroupCode, dimension: agent}),
};

/** Whom a row leads to: a customer to his agents, an agent to his customers, a group to its agents. */
export const belowOf = ({dimension}: {dimension: number}, {id}: {id: OptionValue}): Below | undefined =>
  ways[dimension]?.(id);
