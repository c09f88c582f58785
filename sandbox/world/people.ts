import type {UserInfo} from '@library/common/session';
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

/** The people with a part in the business, in a department and all below it. */
export const staffOf = (department: number) =>
  people.filter(person => person.part && departmentChain(person.department).includes(department));

/** The people whose customers and visits count. */
export const salespeople = people.filter(({part}) => part === 'sells');

export const leaderOf = (department: number) =>
  people.find(person => person.part && person.isLeader && person.department === department);

/** The leader of the person's department; for a leader the nearest one above. */
export const superiorOf = (person: Person) =>
  departmentChain(person.department)
    .map(leaderOf)
    .find(leader => leader && leader !== person);

export const departmentNameOf = (person: Person | undefined) =>
  findDepartment(person?.department)?.name ?? '';

/** "商业化-中国销售-行业一部-美妆组". A department outside of the tree has only its name. */
export const departmentPathOf = (person: Person | undefined) =>
  departmentChain(person?.department).length > 1 ? fullNameOf(person?.department) : departmentNameOf(person);

/** The highest departments that a leader may see. All others see only themselves, so they have none. */
export const rootsOf = ({sees, isLeader, department}: Person): readonly number[] =>
  sees ?? (isLeader && department ? [department] : []);

/** Whether the person leads salespeople, not other leaders. */
export const isFrontLineLeader = ({isLeader, sees}: Person) => isLeader === true && !sees;

/** The salespeople, leaders and others whose figures and records a person may see. */
export const peopleSeenBy = (person: Person) =>
  people.filter(
    other =>
      other === person ||
      (other.part && departmentChain(other.department).some(id => rootsOf(person).includes(id))),
  );

/** The person's job, in the words that all systems use. */
export const jobOf = ({
  sequence,
  kind,
  part,
  isLeader,
}: Person): Pick<UserInfo, 'sequence' | 'subSequence'> => ({
  sequence: sequence ?? (kind === 'agent' ? '优化师' : part === 'channel' ? '渠道销售' : '行业销售'),
  subSequence: isLeader ? '管理' : '销售',
});

/** 1: an outside agent. */
export const employeeTypeOf = ({kind}: Person) => (kind === 'agent' ? 1 : 0);

/** The person's data in the portal's form. */
export const userInfoOf = (person: Person): UserInfo => ({
  employeeId: person.id,
  employeeType: employeeTypeOf(person),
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
