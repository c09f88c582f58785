import {type Answer, type Call, Refusal} from '../backend';
import {accountsIn} from '../world/accounts';
import {departmentChain} from '../world/departments';
import {findPerson, type Person, rootsOf} from '../world/people';

/** The subject of figures: a department, a salesperson, a company or a group. */
export type ScopeFields = {
  dept_id?: number | string;
  sales_id?: number | string;
  company_id?: number | string;
  group_name?: string;
};

export const accountsOf = ({dept_id, sales_id, company_id, group_name}: ScopeFields) =>
  accountsIn({department: dept_id, owner: sales_id, company: company_id, group: group_name});

/** Leaders may see their departments with all below them, all others only themselves. */
export function mayView(person: Person, {dept_id, sales_id}: ScopeFields): boolean {
  const isBelow = (department: number | undefined) =>
    departmentChain(department).some(id => rootsOf(person).includes(id));
  if (dept_id) return isBelow(Number(dept_id)) || Number(dept_id) === person.department;
  return !sales_id || Number(sales_id) === person.id || isBelow(findPerson(sales_id)?.department);
}

export function checkView({person}: Pick<Call, 'person'>, scope: ScopeFields) {
  if (!mayView(person, scope)) throw new Refusal(403, '无权限查看该部门');
}

/** Answers about the scope that the body names, refused unless the caller may see it. */
export const readingScope =
  (answer: (scope: ScopeFields, call: Call) => unknown): Answer =>
  call => {
    checkView(call, call.body ?? {});
    return answer(call.body ?? {}, call);
  };
