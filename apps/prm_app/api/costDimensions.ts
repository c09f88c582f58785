import type {OptionValue} from '@library/shared/pickers';

/** The codes, in most back ends, of the dimensions by which costs are broken down. */
export const CostDimension = {department: 2, sales: 4, group: 5, agent: 6, customer: 3} as const;

const {group, agent, customer} = CostDimension;

/** For back ends that know no other dimensions. */
export const agentThenCustomer = [
  {label: '代理', value: agent as number},
  {label: '客户', value: customer},
];

/** The dimensions for back ends with codes of their own. A salesperson has no departments. */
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

/** The fields that ask for what lies below a row: a customer's agents, an agent's customers, a group's agents. */
export const belowOf = ({dimension}: {dimension: number}, {id}: {id: OptionValue}): Below | undefined =>
  ways[dimension]?.(id);
