export type Department = {id: number; name: string; parent?: number};

const COMPANY = 120001;

/** Parents stand before their children. */
export const departments: readonly Department[] = [
  {id: COMPANY, name: 'Veltrane 商业化'},
  {id: 120293, name: '中国销售', parent: COMPANY},
  {id: 120301, name: '行业一部', parent: 120293},
  {id: 120311, name: '美妆组', parent: 120301},
  {id: 120312, name: '食品组', parent: 120301},
  {id: 120302, name: '行业二部', parent: 120293},
  {id: 120321, name: '汽车组', parent: 120302},
  {id: 230672, name: '生态业务', parent: COMPANY},
  {id: 140001, name: '自助客户部', parent: COMPANY},
  {id: 120400, name: '渠道业务部', parent: COMPANY},
];

/** A department and all above it. */
export function departmentChain(id: number | undefined): number[] {
  const department = departments.find(one => one.id === id);
  return department ? [department.id, ...departmentChain(department.parent)] : [];
}

export const childrenOf = (id: number) => departments.filter(({parent}) => parent === id);
