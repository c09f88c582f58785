import type {DeptItem} from '../../../apps/prm_app/api';
import {type Answer, type Call, Mistake, strict} from '../../backend';
import {isAmong} from '../../cut';
import {seenDepartment} from '../../kinds/business';
import {type Account, accountsIn} from '../../world/accounts';
import {childrenOf, type Department, departmentChain, findDepartment} from '../../world/departments';
import {type Person, rootsOf, staffOf} from '../../world/people';

const levelOf = (department: number | undefined) => departmentChain(department).length - 1;

const salespeopleOf = (department: number) =>
  staffOf(department).filter(
    person =>
      !person.isLeader &&
      person.department === department &&
      (person.part === 'sells' || person.part === 'channel'),
  );

const departmentItem = ({id, name}: Department): DeptItem => ({
  departmentId: id,
  departmentShowName: name,
  isEmployee: false,
  hasChild: childrenOf(id).length + salespeopleOf(id).length > 0,
  level: levelOf(id),
});

const employeeItem = ({id, name, department}: Person): DeptItem => ({
  employeeId: id,
  employeeName: name,
  isEmployee: true,
  hasChild: false,
  level: levelOf(department) + 1,
});

/**
 * The accounts of the caller's choice; without one those of the first department that the caller may see. Only a page
 * behind a card may be opened without a choice, by a link.
 */
export function accountsFor({path, query, person}: Call): readonly Account[] {
  const {deptId, chooseSalesId} = query;
  if (!deptId && !chooseSalesId && rootsOf(person).length > 0 && !path.endsWith('/detail'))
    throw new Mistake('No department is named');
  if (chooseSalesId) return accountsIn({owner: chooseSalesId});
  const department = deptId ?? rootsOf(person)[0];
  return accountsIn(department ? {department} : {owner: person.id});
}

/** The agent that runs the accounts of its customers itself. */
const SELF_OPERATED = 6012;

/** The accounts that agents run themselves, the others, or all, as `selfOp` says. */
export function runBy({query}: Call, accounts: readonly Account[]): readonly Account[] {
  const selfOp = query['selfOp'] ?? '0';
  if (selfOp === '0') return accounts;
  return accounts.filter(({agent}) => (agent?.id === SELF_OPERATED) === (selfOp === '1'));
}

/** The scope's accounts within the filter `selfOp`. */
export const costAccountsFor = (call: Call) => runBy(call, accountsFor(call));

/** The accounts of the customer, agent or group of agents that the caller names. */
export const amongAsked = ({query}: Call, accounts: readonly Account[]) =>
  accounts.filter(
    ({agent, customer}) =>
      isAmong(query['advCompanyId'], customer.id) &&
      isAmong(query['agentCompanyId'], agent?.id) &&
      isAmong(query['agentGroupCode'], agent?.group),
  );

export const departmentRoutes: Readonly<Record<string, Answer>> = {
  'GET /appDept/root/deptNode': strict({}, ({person}) => {
    const roots = rootsOf(person).flatMap(id => findDepartment(id) ?? []);
    return roots.length > 0 ? roots.map(departmentItem) : [employeeItem(person)];
  }),
  'GET /appDept/child/deptNode': strict({deptId: seenDepartment}, ({query}) => {
    const id = Number(query['deptId']);
    return [...childrenOf(id).map(departmentItem), ...salespeopleOf(id).map(employeeItem)];
  }),
};
