import type {ChoiceMapping, DictionaryField, IndustryNode, SpecialDepartment} from '../../../apps/ka/app/api';
import type {DepartmentNode} from '../../../apps/opportunity_app/api';
import type {strategyGeneralApi, StrategyUser} from '../../../apps/strategy_app/api/strategies';
import {type AnswerTo, type Backend, type Call, type Kind, strict} from '../../backend';
import {colleague} from '../../kinds/business';
import {oneOf} from '../../kinds/marketing';
import {either} from '../../kinds/values';
import {CHINA_SALES, childrenOf, findDepartment, fullNameOf} from '../../world/departments';
import {enumsNamed} from '../../world/enums';
import {stages} from '../../world/enums/opportunities';
import {industries} from '../../world/industries';
import {findPerson, rootsOf} from '../../world/people';
import {openIdOf} from '../messenger';

type Department = DepartmentNode & SpecialDepartment;

const nodeOf = (id: number, nameOf: (id: number) => string): Department => ({
  departmentId: id,
  departmentName: nameOf(id),
  isVisible: true,
  childDepartments: childrenOf(id).map(child => nodeOf(child.id, nameOf)),
});

/** The departments that a leader may see; for a salesperson only the own one. */
const tree =
  (nameOf: (id: number) => string) =>
  ({person}: Call): Department[] => {
    const roots = rootsOf(person);
    if (roots.length > 0) return roots.map(root => nodeOf(root, nameOf));
    return person.department ? [{...nodeOf(person.department, nameOf), childDepartments: []}] : [];
  };

/** The choices for an opportunity's fields, in the form that the customer system has. */
const dictionary = (): readonly DictionaryField[] => {
  const {enum_oppo_stage_type: types = [], enum_oppo_source: sources = []} = enumsNamed([
    'enum_oppo_stage_type',
    'enum_oppo_source',
  ]);
  const itemsOf = (list: typeof types) => list.map(({code, desc}) => ({name: String(code), value: desc}));
  return [
    {
      fieldName: 'stage',
      dictItemList: itemsOf(stages),
      fieldMapping: stages.map(({code, type}): ChoiceMapping => ({dictItemName: code, stageType: type})),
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
  'GET /general/userInfo': strict({}, ({person: {id, name, department}}): StrategyUser => ({
    authEmployee: {employeeId: id, name, deptName: findDepartment(department)?.name ?? ''},
    optEmployee: {employeeId: id},
  })),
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
  'POST /general/enums/v2': strict(
    {enumType: isEnum},
    ({body}): AnswerTo<typeof strategyGeneralApi.getSysEnums> => ({
      enumMap: enumsNamed(body?.enumType),
    }),
  ),
  'GET /general/industryTree': strict({version: [340]}, () =>
    industries.map(({code, name, children}): IndustryNode => ({
      industryCode: code,
      industryName: name,
      children: children.map((child): IndustryNode => ({
        industryCode: child.code,
        industryName: child.name,
        children: [],
      })),
    })),
  ),
};
