/*
 * Makes up the employees of the sandbox. `staff` takes what a group has in common and returns a
 * function that completes one person, from which the makers for leaders, salespeople, local and
 * channel staff are derived. People whom other code refers to by id are written out in `named`,
 * and `many` fills up the departments with generated ones. `employees` joins both.
 */
import {CHANNEL, CHINA_SALES, ECOLOGY, LOCAL_SALES, REGIONS, SELF_SERVICE} from './departments';
import type {Person} from './person';
import {roles} from './roles';

/**
 * `account` is no field of a person: `staff` turns it into `accounts` and the email.
 */
type Fields = Partial<Person> & Pick<Person, 'id' | 'name'> & {account?: string};

/**
 * Later spreads win: the defaults give way to the group's fields, and these to the person's own.
 * So the channel's leader replaces the group's `channelSales` by `channelLeader`. Without an
 * account, `accounts` is empty and the email is made from the id.
 */
const staff =
  (common: Partial<Person>) =>
  ({account, ...fields}: Fields): Person => ({
    kind: 'staff',
    accounts: account ? [account] : [],
    email: `${account ?? `staff.${fields.id}`}@pellumo.example`,
    roles: [roles.industry],
    layout: 'common',
    menu: 'industry',
    ...common,
    ...fields,
  });

const leader = staff({part: 'leads', isLeader: true});
const salesperson = staff({part: 'sells', layout: 'front_line'});
const local = staff({
  part: 'local',
  department: LOCAL_SALES,
  roles: [roles.localServices],
  layout: 'local',
  menu: 'local',
});
const channel = staff({part: 'channel', roles: [roles.channelSales], layout: 'channel', menu: 'channel'});

/**
 * Keep the ids: 1000011, for example, owns the seeded proposals and shares, and rights.ts excludes
 * 1000016 by id.
 */
const named: readonly Person[] = [
  leader({
    id: 1000001,
    account: 'zhang.wei',
    name: '张伟',
    department: CHINA_SALES,
    sees: [CHINA_SALES, ECOLOGY, SELF_SERVICE, REGIONS],
  }),
  channel({
    id: 1000002,
    account: 'li.na',
    name: '李娜',
    department: CHANNEL,
    isLeader: true,
    sees: [CHANNEL, CHINA_SALES],
    roles: [roles.channelLeader],
  }),
  staff({menu: 'none'})({id: 1000003, account: 'wu.quan', name: '吴权', department: 120311, roles: []}),
  staff({isLeader: true})({
    id: 1000004,
    account: 'guan.li',
    name: '管理',
    department: CHINA_SALES,
    isAdministrator: true,
  }),
  salesperson({id: 1000011, account: 'wang.fang', name: '王芳', department: 120311, menu: 'radar'}),
  salesperson({
    id: 1000012,
    account: 'chen.chen',
    name: '陈晨',
    department: 120311,
    otherDepartments: [123611, 8000003843],
  }),
  salesperson({id: 1000013, account: 'li.qiang', name: '李强', department: 120312}),
  salesperson({id: 1000014, account: 'zhao.min', name: '赵敏', department: 120321}),
  salesperson({
    id: 1000015,
    account: 'zhou.jie',
    name: '周杰',
    department: SELF_SERVICE,
    menu: 'selfService',
  }),
  salesperson({
    id: 1000016,
    account: 'wu.di',
    name: '吴迪',
    department: ECOLOGY,
    layout: 'channel',
    menu: 'messages',
  }),
  // A former employee.
  staff({menu: 'none', roles: []})({id: 1000019, name: '韩冬'}),
  leader({id: 1000021, account: 'lin.qing', name: '林青', department: 120311}),
  leader({id: 1000022, account: 'he.jing', name: '何静', department: 120321}),
  leader({id: 1000023, account: 'zheng.kai', name: '郑凯', department: REGIONS}),
  local({id: 1000031, account: 'sun.lei', name: '孙磊', sequence: 'OS'}),
  local({id: 1000032, account: 'zhou.ting', name: '周婷', sequence: 'IS'}),
  local({id: 1000033, account: 'sun.yang', name: '孙洋', sequence: 'BD'}),
  local({id: 1000034, account: 'he.yu', name: '何雨', sequence: 'BDM'}),
  local({id: 1000041, account: 'luo.cheng', name: '罗成', sequence: 'OS'}),
  local({id: 1000042, account: 'tang.yue', name: '唐悦', sequence: 'IS'}),
  local({id: 1000043, account: 'sun.hao', name: '孙浩', sequence: 'BD'}),
  channel({
    id: 1000051,
    account: 'sun.yue',
    name: '孙悦',
    department: 130111,
    roles: [roles.channelSales, roles.corribSales],
  }),
];

/**
 * 20 surnames and 15 given names make 300 pairs, the number by which `many` divides. Change the
 * lists and the divisors together.
 */
const surnames = [...'黄徐马朱胡郭高梁宋唐许邓冯曹彭曾肖田董潘'];
const givenNames = [...'安斌超丹帆刚浩佳凯岚敏桐萍琪蓉'];

/** People without an account, with ids from `first` on. Each has a name of their own. */
const many = (first: number, count: number, create: (at: number) => Partial<Person>): Person[] =>
  Array.from({length: count}, (_, at) => {
    const id = first + at;
    // Id 1000052 gives 152, so surname 12 and given name 7, counted from 0. Names repeat only for
    // ids that are a multiple of 300 apart, which the ranges below avoid.
    const turn = id % 300;
    const name = `${surnames[turn % 20]}${givenNames[Math.floor(turn / 20)]}`;
    // `create` is spread last, so it can replace even the name.
    return staff({menu: 'none'})({id, name, ...create(at)});
  });

/**
 * The 18 channel people fall into three departments of six, and the one at 14 has a much longer
 * name. The group with part `reports` keeps the default industry role, while `supports` has none
 * and therefore no toolkit. A larger count must not run into the next group's first id.
 */
export const employees: readonly Person[] = [
  ...named,
  ...many(1000052, 18, at => ({
    part: 'channel',
    department: [130111, 130112, 205091][Math.floor(at / 6)],
    roles: [roles.channelSales],
    ...(at === 14 && {name: '阿卜杜热合曼·买买提明江'}),
  })),
  ...many(1000101, 53, () => ({part: 'reports', department: CHINA_SALES})),
  ...many(1000201, 98, () => ({part: 'supports', department: 160001, roles: []})),
];
