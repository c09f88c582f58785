export type Department = {id: number; name: string; parent?: number};

export const COMPANY = 120001;
export const CHINA_SALES = 120293;
/** The companies of this department, and of all below it, are also ranked by their value. */
export const CONSUMER_GOODS = 120301;
export const ECOLOGY = 230672;
export const SELF_SERVICE = 140001;
export const REGIONS = 150001;
export const CHANNEL = 120400;
export const LOCAL_SALES = 180001;

/** Parents stand before their children. */
export const departments: readonly Department[] = [
  {id: COMPANY, name: 'Veltrane 商业化'},
  {id: CHINA_SALES, name: '中国销售', parent: COMPANY},
  {id: 120301, name: '行业一部', parent: CHINA_SALES},
  {id: 120311, name: '美妆组', parent: 120301},
  {id: 120312, name: '食品组', parent: 120301},
  {id: 120302, name: '行业二部', parent: CHINA_SALES},
  {id: 120321, name: '汽车组', parent: 120302},
  {id: ECOLOGY, name: '生态业务', parent: COMPANY},
  {id: SELF_SERVICE, name: '自助客户部', parent: COMPANY},
  {id: REGIONS, name: '区域业务部', parent: COMPANY},
  {id: CHANNEL, name: '渠道业务部', parent: COMPANY},
  {id: 130101, name: '渠道一部', parent: CHANNEL},
  {id: 130111, name: '华东渠道组', parent: 130101},
  {id: 130112, name: '华南渠道组', parent: 130101},
  {id: 205091, name: '流量业务与新媒体生态合作渠道商业化运营管理第一中心', parent: CHANNEL},
  // Departments outside of the tree.
  {id: LOCAL_SALES, name: '本地销售部'},
  {id: 160001, name: '运营支持组'},
  {id: 160002, name: '新业务筹备组'},
  {id: 123611, name: '公共销售一部'},
  {id: 8000003843, name: '公共销售二部'},
];

export const findDepartment = (id: unknown) =>
  departments.find(department => String(department.id) === String(id));

/** A department and all above it. */
export function departmentChain(id: number | undefined): number[] {
  const department = departments.find(one => one.id === id);
  return department ? [department.id, ...departmentChain(department.parent)] : [];
}

/** "商业化-中国销售-行业一部": all levels, the company by its short name. */
export const fullNameOf = (id: number | undefined) =>
  departmentChain(id)
    .map(one => findDepartment(one))
    .map(one => (one?.parent ? one.name : '商业化'))
    .toReversed()
    .join('-') || '商业化';

export const childrenOf = (id: number) => departments.filter(({parent}) => parent === id);
