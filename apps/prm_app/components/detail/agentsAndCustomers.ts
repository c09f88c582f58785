/** The dimensions of agents and customers, as some back ends name them. */
export const agentsAndCustomers = [
  {value: 'AGENT', label: '代理', column: '代理商名称'},
  {value: 'CUSTOMER', label: '客户', column: '客户名称'},
] as const;

/** The title of the column with their names. */
export const columnOf = ({dimension}: {dimension: string}): string =>
  agentsAndCustomers.find(({value}) => value === dimension)?.column ?? '';
