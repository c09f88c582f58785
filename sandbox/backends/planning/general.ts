import {type Answer, type Backend, type Kind, strict} from '../../backend';
import {colleague} from '../../kinds/business';
import {oneOf} from '../../kinds/marketing';
import {either} from '../../kinds/values';
import {CHINA_SALES, childrenOf, findDepartment, fullNameOf} from '../../world/departments';
import {enumsNamed} from '../../world/enums';
import {stages} from '../../world/enums/opportunities';
import {industries} from '../../world/industries';
import {findPerson, rootsOf} from '../../world/people';
import {openIdOf} from '../messenger';

type Node = {departmentId: number; departmentName: string; isVisible: boolean; childDepartments: Node[]};

const nodeOf = (id: number, nameOf: (id: number) => string): Node => ({
  departmentId: id,
  departmentName: nameOf(id),
  isVisible: true,
  childDepartments: childrenOf(id).map(child => nodeOf(child.id, nameOf)),
});

/** The departments that a leader may see; for a salesperson only the own one. */
const tree =
  (nameOf: (id: number) => string): Answer =>
  ({person}) => {
    const roots = rootsOf(person);
    if (roots.length > 0) return roots.map(root => nodeOf(root, nameOf));
    return person.department ? [{...nodeOf(person.department, nameOf), childDepartments: []}] : [];
  };

/** The choices for an opportunity's fields, in the form that the customer system has. */
const dictionary: Answer = () => {
  const {enum_oppo_stage_type: types = [], enum_oppo_source: sources = []} = enumsNamed([
    'enum_oppo_stage_type',
    'enum_oppo_source',
  ]);
  const itemsOf = (list: typeof types) => list.map(({code, desc}) => ({name: String(code), value: desc}));
  return [
    {
      fieldName: 'stage',
      dictItemList: itemsOf(stages),
      fieldMapping: stages.map(({code, type}) => ({dictItemName: code, stageType: type})),
    },
    {fieldName: 'stageType', dictItemList: itemsOf(types)},
    {fieldName: 'source__c', dictItemList: itemsOf(sources)},
  ];
};

const isEnum: Kind = name => (enumsNamed([name])[name]?.length ?? 0) > 0;

/** Data for all pages of the planning system. */
export const general: Backend['routes'] = {
  'GET /general/default/departmentTree': strict(
    {},
    tree(id => findDepartment(id)?.name ?? ''),
  ),
  // The departments for projects, with all levels in their names.
  'POST /general/special/departmentTree': strict({}, tree(fullNameOf)),
  'GET /general/special/is_sale': strict({}, ({person}) => person.part === 'sells'),
  'GET /general/userInfo': strict({}, ({person}) => {
    const employee = {
      employeeId: person.id,
      name: person.name,
      deptName: findDepartment(person.department)?.name ?? '',
    };
    return {authEmployee: employee, optEmployee: employee};
  }),
  // The departments that take part in projects.
  'GET /general/businessLine': strict({}, () => ({[CHINA_SALES]: true})),
  // The system gives tasks, too, but has no chats.
  'GET /general/getOpenId': strict({employeeId: either(oneOf(0), colleague)}, ({query: {employeeId}}) =>
    findPerson(employeeId) ? openIdOf(employeeId) : '',
  ),
  'GET /general/vandry/dict': strict(
    {entityName: ['Opportunity'], fieldList: ['stage', 'stageType', 'source__c']},
    dictionary,
  ),
  'POST /general/enums/v2': strict({enumType: isEnum}, ({body}) => ({enumMap: enumsNamed(body?.enumType)})),
  'GET /general/industryTree': strict({version: [340]}, () =>
    industries.map(({code, name, children}) => ({
      industryCode: code,
      industryName: name,
      children: children.map(child => ({industryCode: child.code, industryName: child.name, children: []})),
    })),
  ),
};
