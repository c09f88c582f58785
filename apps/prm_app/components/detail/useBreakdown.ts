import {useState} from 'react';
import {type CostFilters, readCostFilters} from '../../api/options';
import {type ChannelDeptNode, type DeptPath, formatDeptRequestParams, isDeptNode} from '../home/departments';

export const breakdownDimensions = [
  {value: 'AGENT', label: '代理', column: '代理商名称'},
  {value: 'CUSTOMER', label: '客户', column: '客户名称'},
] as const;
export type BreakdownDimension = (typeof breakdownDimensions)[number]['value'];

/** What a card tells its page. From a link come texts. */
export type BreakdownParams = Partial<CostFilters> & {dept?: ChannelDeptNode | undefined};

const defaults: CostFilters = {dateDimension: 'THIS_MONTH', selfOp: 0};

/** What a page with costs by agent and by customer shows: it begins as its card and leaves that as it is. */
export function useBreakdown(params: BreakdownParams) {
  const [roots] = useState<DeptPath>(() => (isDeptNode(params.dept) ? [params.dept] : []));
  const [scope, setScope] = useState(roots);
  const [filters, setFilters] = useState(() => readCostFilters(params, defaults));
  const [dimension, setDimension] = useState<BreakdownDimension>('AGENT');
  return {
    roots,
    scope,
    setScope,
    filters,
    changeFilters: (changes: Partial<CostFilters>) => setFilters(old => ({...old, ...changes})),
    dimension,
    setDimension,
    fields: {...formatDeptRequestParams(scope), ...filters, dimension},
  };
}

export type Breakdown = ReturnType<typeof useBreakdown>;
