import {departmentChain, departments} from './departments';

type Kind = 'staff' | 'auditor' | 'agent';
type LayoutVersion = 'common' | 'front_line' | 'channel';

export type Person = {
  id: number;
  /** What he signs in with. */
  accounts: readonly string[];
  name: string;
  email: string;
  kind: Kind;
  department?: number;
  /** Sees the department's figures, not only his own. */
  isLeader?: boolean;
  /** The departments that he may look at, where his own isn't all. */
  sees?: readonly number[];
  roles: readonly {id: number; name: string}[];
  layout: LayoutVersion;
  /** The tabs of his menu, with those of their sub-tabs. */
  tabs: readonly (string | readonly [tab: string, ...subTabs: string[]])[];
  isAdministrator?: boolean;
};

export const PASSWORD = 'pellumo';
export const SSO_CODE = '123456';
export const PASSPORT_CODE = '1234';

const industry = {id: 13409, name: 'Zorn-行业销售'};
const channelLeader = {id: 13420, name: 'Zorn-渠道leader'};
const newTabs = ['home_new', 'dailyAnalysis_new', 'customer_new', 'discover_new', 'me_new'];
const channelTabs: Person['tabs'] = [
  'home',
  'workboard',
  'customer',
  ['opportunity', 'opportunity', 'opportunityManage'],
  'discover',
  'me',
];

// An experiment brings the tab for messages.
const messageTabs: Person['tabs'] = ['home', ['message', 'messageNotification', 'customerTrends'], 'me'];

const staff = (person: Omit<Person, 'kind' | 'email' | 'accounts'> & {account: string}): Person => {
  const {account, ...rest} = person;
  return {...rest, kind: 'staff', accounts: [account], email: `${account}@pellumo.example`};
};

export const people: readonly Person[] = [
  staff({
    id: 1000001,
    account: 'zhang.wei',
    name: '张伟',
    department: 120293,
    isLeader: true,
    sees: [120293, 230672, 140001],
    roles: [industry],
    layout: 'common',
    tabs: newTabs,
  }),
  staff({
    id: 1000011,
    account: 'wang.fang',
    name: '王芳',
    department: 120311,
    roles: [industry],
    layout: 'front_line',
    tabs: newTabs,
  }),
  ...(
    [
      [1000012, 'chen.chen', '陈晨', 120311],
      [1000013, 'li.qiang', '李强', 120312],
      [1000014, 'zhao.min', '赵敏', 120321],
      [1000015, 'zhou.jie', '周杰', 140001],
    ] as const
  ).map(([id, account, name, department]) =>
    staff({id, account, name, department, roles: [industry], layout: 'front_line', tabs: newTabs}),
  ),
  staff({
    id: 1000016,
    account: 'wu.di',
    name: '吴迪',
    department: 230672,
    roles: [industry],
    layout: 'channel',
    tabs: messageTabs,
  }),
  staff({
    id: 1000002,
    account: 'li.na',
    name: '李娜',
    department: 120400,
    isLeader: true,
    sees: [120400, 120293],
    roles: [channelLeader],
    layout: 'channel',
    tabs: [...channelTabs, ...newTabs],
  }),
  staff({
    id: 1000003,
    account: 'wu.quan',
    name: '吴权',
    department: 120311,
    roles: [],
    layout: 'common',
    tabs: [],
  }),
  staff({
    id: 1000004,
    account: 'guan.li',
    name: '管理',
    department: 120293,
    isLeader: true,
    roles: [industry],
    layout: 'common',
    tabs: newTabs,
    isAdministrator: true,
  }),
  {
    id: 9000001,
    accounts: ['reviewer'],
    name: '审核员',
    email: 'reviewer@pellumo.example',
    kind: 'auditor',
    roles: [],
    layout: 'common',
    tabs: newTabs,
  },
  {
    id: 2000001,
    accounts: ['partner@agency.example', '13800000001'],
    name: '陈合',
    email: 'partner@agency.example',
    kind: 'agent',
    roles: [],
    layout: 'common',
    tabs: ['me', 'customer'],
  },
  {
    id: 2000002,
    accounts: ['risk@agency.example'],
    name: '林安',
    email: 'risk@agency.example',
    kind: 'agent',
    roles: [],
    layout: 'common',
    tabs: ['me', 'customer'],
  },
  {
    id: 2000003,
    accounts: ['noaccess@agency.example'],
    name: '何未',
    email: 'noaccess@agency.example',
    kind: 'agent',
    roles: [],
    layout: 'common',
    tabs: [],
  },
];

export const findAccount = (account: string, kind: Kind) =>
  people.find(person => person.kind === kind && person.accounts.includes(account));

/** The person as the portal tells of him. */
export const userInfoOf = (person: Person) => ({
  employeeId: person.id,
  employeeType: person.kind === 'agent' ? 1 : 0,
  employeeName: person.name,
  employeeEmail: person.email,
  userId: person.kind === 'agent' ? `p${person.id}` : '',
  fakeId: `f${person.id}`,
  avatarUrl: '',
  departmentName: departments.find(({id}) => id === person.department)?.name ?? '',
  departmentChains: departmentChain(person.department),
  defaultDeptTreeId: person.isLeader ? person.department : undefined,
  country: '中国',
  province: '北京',
  city: '北京',
});
