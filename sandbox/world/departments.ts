export type Department = {id: number; name: string; parent?: number};

export const departments: readonly Department[] = [
  {id: 120001, name: 'Veltrane 商业化'},
  {id: 120293, name: '中国销售', parent: 120001},
  {id: 120310, name: '美妆组', parent: 120293},
  {id: 120400, name: '渠道业务部', parent: 120001},
];

/** A department and all above it. */
export function departmentChain(id: number | undefined): number[] {
  const department = departments.find(one => one.id === id);
  return department ? [department.id, ...departmentChain(department.parent)] : [];
}
