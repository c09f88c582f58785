/*
 * Describes a scope by its place among the departments: its tags, its level and the weekday on
 * which its weeks begin. Both routes work from the same chain of departments, found through the
 * department or, without one, through the salesperson.
 */
import type {DeptOrSalesInfo} from '../../../apps/ostrel_biz_app/api/operations';
import type {Backend} from '../../backend';
import {aboutScope} from '../../kinds/analysis';
import {CHINA_SALES, departmentChain, ECOLOGY, SELF_SERVICE} from '../../world/departments';
import {findPerson} from '../../world/people';
import type {ScopeFields} from '../scope';

/**
 * A person who isn't found passes undefined on to `departmentChain`.
 */
const chainOf = ({dept_id, sales_id}: ScopeFields) =>
  departmentChain(dept_id ? Number(dept_id) : findPerson(sales_id)?.department);

/** The tags name the scope's lines of business. */
export function tagsOf(scope: ScopeFields): string[] {
  const chain = chainOf(scope);
  return [
    ...(chain.includes(CHINA_SALES) ? ['BIZ_MASS'] : []),
    ...(chain.includes(ECOLOGY) ? ['BIZ_ECOLOGY'] : []),
    ...(chain.includes(SELF_SERVICE) ? ['CSM_OR_SELF_VIRTUAL_DEPT'] : []),
  ];
}

export const scopes: Backend['routes'] = {
  'POST /scope/info': aboutScope({}, (scope): DeptOrSalesInfo => {
    const tag = tagsOf(scope);
    // The level is one less than the chain's length, so a chain of three gives 2.
    return scope.dept_id ? {dept_info: {tag, level: chainOf(scope).length - 1}} : {sales_info: {tag}};
  }),
  'POST /scope/week_start': aboutScope({}, scope => (chainOf(scope).includes(ECOLOGY) ? 11 : 15)),
};
