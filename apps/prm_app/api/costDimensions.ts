import type {OptionValue} from '@library/shared/pickers';

/** By whom costs are broken down, as most back ends number them. */
export const CostDimension = {department: 2, sales: 4, group: 5, agent: 6, customer: 3} as const;

const {group, agent, customer} = CostDimension;

/** Where nothing else can be asked for. */
export const agentThenCustomer = [
  {label: '代理', value: agent as number},
  {label: '客户', value: customer},
];

/** What can be chosen where a back end has its own numbers. A salesperson has no departments. */
export const dimensionsBy =
  (numbers: Record<keyof typeof CostDimension, number>) => (hasDepartment: boolean) => [
    ...(hasDepartment
      ? [
          {label: '部门', value: numbers.department},
          {label: '销售', value: numbers.sales},
        ]
      : []),
    {label: '集团', value: numbers.group},
    {label: '代理', value: numbers.agent},
    {label: '客户', value: numbers.customer},
  ];
export const costDimensions = dimensionsBy(CostDimension);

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
