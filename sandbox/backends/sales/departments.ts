import type {DepartmentItem, gatewayApi} from '../../../apps/ka/app/api';
import type {DepartmentItem as BizDepartmentItem} from '../../../apps/ostrel_biz_app/api/operations';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {seenDepartment} from '../../kinds/business';
import {childrenOf, fullNameOf} from '../../world/departments';
import {rootsOf} from '../../world/people';

type Item = DepartmentItem & BizDepartmentItem;

const itemOf = (id: number, more: Pick<Item, 'is_visible'>): Item => ({
  department_id: id,
  department_name: fullNameOf(id),
  ...more,
  child_departments: childrenOf(id).map(child => itemOf(child.id, more)),
});

/** The departments that the caller may see; a salesperson sees none. */
const tree =
  (more: Pick<Item, 'is_visible'> = {}): Answer =>
  ({person}): {items: readonly Item[]} => ({items: rootsOf(person).map(id => itemOf(id, more))});

const ownDepartment = ({person}: Call): AnswerTo<typeof gatewayApi.getDefaultDeptId> => ({
  dept_id: person.department,
});

export const departments: Readonly<Record<string, Answer>> = {
  '/sale/index_page_department_tree_query/': strict(
    {end: [1], not_contain_all_employee: [true, false], root_dept_id_list: seenDepartment},
    tree({is_visible: true}),
  ),
  '/sale/whole_department_tree_query/': strict({}, tree()),
  '/sale/daily_report_whole_department_tree_query/': strict({}, tree()),
  '/sale/default_dept/': strict({}, ownDepartment),
  '/sale/default_dept/daily_report/': strict({}, ownDepartment),
};
