import type {Answer, Backend} from '../../backend';
import {CHINA_SALES, childrenOf, findDepartment} from '../../world/departments';
import {enumsNamed} from '../../world/enums';
import {industries} from '../../world/industries';
import {rootsOf} from '../../world/people';
import {openIdOf} from '../messenger';

type Node = {departmentId: number; departmentName: string; isVisible: boolean; childDepartments: Node[]};

const nodeOf = (id: number): Node => ({
  departmentId: id,
  departmentName: findDepartment(id)?.name ?? '',
  isVisible: true,
  childDepartments: childrenOf(id).map(child => nodeOf(child.id)),
});

/** What a leader may look at; a salesperson's own department alone. */
const tree: Answer = ({person}) => {
  const roots = rootsOf(person);
  if (roots.length > 0) return roots.map(nodeOf);
  return person.department ? [{...nodeOf(person.department), childDepartments: []}] : [];
};

/** What all pages of the planning system ask for. */
export const general: Backend['routes'] = {
  'GET /general/default/departmentTree': tree,
  'POST /general/special/departmentTree': tree,
  'GET /general/special/is_sale': ({person}) => person.part === 'sells',
  // The departments that work with projects.
  'GET /general/businessLine': () => ({[CHINA_SALES]: true}),
  'GET /general/getOpenId': ({query}) => openIdOf(query['employeeId']),
  'POST /general/enums/v2': ({body}) => ({enumMap: enumsNamed(body?.enumType)}),
  'GET /general/industryTree': () =>
    industries.map(({code, name, children}) => ({
      industryCode: code,
      industryName: name,
      children: children.map(child => ({industryCode: child.code, industryName: child.name, children: []})),
    })),
};
