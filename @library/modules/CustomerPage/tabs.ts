export const ECustomerTypeEnum = {group: 0, company: 1, customer: 2} as const;
export type CustomerTabKey = (typeof ECustomerTypeEnum)[keyof typeof ECustomerTypeEnum];

/** A tab. Its list is lent by one of two micro-apps. */
export type CustomerTab = {
  key: CustomerTabKey;
  title: string;
  customerType: keyof typeof ECustomerTypeEnum;
  appKey: 'ka' | 'crm';
  componentCode: string;
  searchPlaceholder?: string;
};

const KA_LIST = 'CUSTOMER_LIST_PAGE_KA_CUSTOMER_LIST';
const KA_SEARCH = 'CUSTOMER_SEARCH_PAGE_KA_CUSTOMER_LIST';
const BY_NAME = '请输入客户名称查询';

export const CUSTOMER_LIST_TAB_CONFIG: readonly CustomerTab[] = [
  {key: 0, title: '集团列表', customerType: 'group', appKey: 'ka', componentCode: KA_LIST},
  {key: 1, title: '公司列表', customerType: 'company', appKey: 'ka', componentCode: KA_LIST},
  {
    key: 2,
    title: '客户列表',
    customerType: 'customer',
    appKey: 'crm',
    componentCode: 'CUSTOMER_LIST_PAGE_CRM_CUSTOMER_LIST',
  },
];

export const CUSTOMER_SEARCH_TAB_CONFIG: readonly CustomerTab[] = [
  {
    key: 0,
    title: '集团维度',
    customerType: 'group',
    appKey: 'ka',
    componentCode: KA_SEARCH,
    searchPlaceholder: BY_NAME,
  },
  {
    key: 1,
    title: '公司维度',
    customerType: 'company',
    appKey: 'ka',
    componentCode: KA_SEARCH,
    searchPlaceholder: BY_NAME,
  },
  {
    key: 2,
    title: '客户维度',
    customerType: 'customer',
    appKey: 'crm',
    componentCode: 'CUSTOMER_SEARCH_PAGE_CRM_CUSTOMER_LIST',
    searchPlaceholder: '输入客户名称/客户编号进行搜索',
  },
];

/** Reads the key of a tab from a link, a page or the storage. */
export const readTabKey = (key: unknown): CustomerTabKey | undefined =>
  typeof key === 'number' || (typeof key === 'string' && key !== '')
    ? ([0, 1, 2] as const).find(one => one === Number(key))
    : undefined;
