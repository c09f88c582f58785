import {type Backend, type Call, Refusal} from '../backend';
import {mayView, rootsOf, type ScopeFields} from '../world/costs';
import {childrenOf, departments} from '../world/departments';

export function checkView({person}: Pick<Call, 'person'>, scope: ScopeFields) {
  if (!mayView(person, scope)) throw new Refusal(403, '无权限查看该部门');
}

type Item = {department_id: number; department_name: string; child_departments: Item[]};
function itemOf(id: number, above = '商业化'): Item {
  const name = `${above}-${departments.find(one => one.id === id)?.name}`;
  return {
    department_id: id,
    department_name: name,
    child_departments: childrenOf(id).map(child => itemOf(child.id, name)),
  };
}

const fullNameOf = (id: number | undefined): string => {
  const department = departments.find(one => one.id === id);
  return department?.parent ? `${fullNameOf(department.parent)}-${department.name}` : '商业化';
};

const saleInfo = ({person}: Call) => {
  const employee = {employee_id: person.id, employee_name: person.name};
  return {
    auth_employee: {
      ...employee,
      department: fullNameOf(person.department),
      is_front_line: !person.isLeader,
    },
    opt_employee: employee,
  };
};

const routes: Backend['routes'] = {
  '/sale/info/': saleInfo,
  '/sale/index_page_department_tree_query/': ({person}) => ({items: rootsOf(person).map(id => itemOf(id))}),
  '/analysis/module_output/': call => {
    checkView(call, call.body ?? {});
    return {cost: {delay: false}};
  },
};

const through = (gateway: string) =>
  Object.fromEntries(
    Object.entries(routes).map(([path, answer]) => [`POST ${gateway}?path=${path}`, answer]),
  );

/** The sales system: a gateway in front of all its operations. */
export const sales: Backend = {
  name: 'sales',
  roots: ['/prod/sales', '/test/sales'],
  settings: {salesHost: '/prod/sales', salesTestHost: '/test/sales', businessTestHost: '/test/sales'},
  needs: 'session',
  logsBodies: true,
  succeed: data => ({code: 200, data: data ?? null, msg: 'success'}),
  refuse: ({code, message}) => ({code, data: null, msg: message}),
  routes: {...through('/apps/tamsk/request.ajax'), ...through('/tamsk_crm/api')},
};
