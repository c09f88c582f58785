import {departmentChain, findDepartment, fullNameOf} from './departments';
import type {Person} from './person';
import {employees} from './staff';

export type {Person};

export const PASSWORD = 'pellumo';
export const SSO_CODE = '123456';
export const PASSPORT_CODE = '1234';

const outside = (person: Pick<Person, 'id' | 'accounts' | 'name' | 'menu'> & Partial<Person>): Person => ({
  email: person.accounts[0] ?? '',
  kind: 'agent',
  roles: [],
  layout: 'common',
  ...person,
});

export const people: readonly Person[] = [
  ...employees,
  outside({
    id: 9000001,
    accounts: ['reviewer'],
    name: '审核员',
    email: 'reviewer@pellumo.example',
    kind: 'auditor',
    menu: 'industry',
  }),
  outside({
    id: 2000001,
    accounts: ['partner@agency.example', '13800000001'],
    name: '陈合',
    agent: 6001,
    menu: 'agency',
  }),
  outside({id: 2000002, accounts: ['risk@agency.example'], name: '林安', agent: 6001, menu: 'agency'}),
  outside({id: 2000003, accounts: ['noaccess@agency.example'], name: '何未', menu: 'none'}),
];

export const findAccount = (account: string, kind: Person['kind']) =>
  people.find(person => person.kind === kind && person.accounts.includes(account));

export const findPerson = (id: unknown) => people.find(person => String(person.id) === String(id));

/** Who works in a department or below it and has a part in the business. */
export const staffOf = (department: number) =>
  people.filter(person => person.part && departmentChain(person.department).includes(department));

/** Those whose customers and visits count. */
export const salespeople = people.filter(({part}) => part === 'sells');

export const leaderOf = (department: number) =>
  people.find(person => person.part && person.isLeader && person.department === department);

/** Who leads his department, or for a leader the nearest one above. */
export const superiorOf = (person: Person) =>
  departmentChain(person.department)
    .map(leaderOf)
    .find(leader => leader && leader !== person);

export const departmentNameOf = (person: Person | undefined) =>
  findDepartment(person?.department)?.name ?? '';

/** "商业化-中国销售-行业一部-美妆组". Departments outside of the tree go by their name. */
export const departmentPathOf = (person: Person | undefined) =>
  departmentChain(person?.department).length > 1 ? fullNameOf(person?.department) : departmentNameOf(person);

/** The highest departments that a person may look at: a leader's. Everybody else sees only himself. */
export const rootsOf = ({sees, isLeader, department}: Person): readonly number[] =>
  sees ?? (isLeader && department ? [department] : []);

/** He leads salespeople, not other leaders' departments. */
export const isFrontLineLeader = ({isLeader, sees}: Person) => isLeader === true && !sees;

/** The salespeople, leaders and others whose figures and records a person may see. */
export const peopleSeenBy = (person: Person) =>
  people.filter(
    other =>
      other === person ||
      (other.part && departmentChain(other.department).some(id => rootsOf(person).includes(id))),
  );

/** What somebody does for a living, as every system names it. */
export const jobOf = ({sequence, part, isLeader}: Person) => ({
  sequence: sequence ?? (part === 'channel' ? '渠道销售' : '行业销售'),
  subSequence: isLeader ? '管理' : '销售',
});

/** The person as the portal tells of him. */
export const userInfoOf = (person: Person) => ({
  employeeId: person.id,
  employeeType: person.kind === 'agent' ? 1 : 0,
  employeeName: person.name,
  employeeEmail: person.email,
  userId: person.kind === 'agent' ? `p${person.id}` : '',
  fakeId: `f${person.id}`,
  avatarUrl: '',
  departmentName: departmentNameOf(person),
  departmentChains: [...departmentChain(person.department), ...(person.otherDepartments ?? [])],
  defaultDeptTreeId: person.isLeader ? person.department : undefined,
  country: '中国',
  province: '北京',
  city: '北京',
  ...jobOf(person),
});
