import type {Answer} from '../../backend';
import {childrenOf, fullNameOf} from '../../world/departments';
import {rootsOf} from '../../world/people';

type Item = {
  department_id: number;
  department_name: string;
  is_visible: boolean;
  child_departments: Item[];
};

const itemOf = (id: number): Item => ({
  department_id: id,
  department_name: fullNameOf(id),
  is_visible: true,
  child_departments: childrenOf(id).map(child => itemOf(child.id)),
});

/** All that the caller may look at: nothing for a salesperson. */
const tree: Answer = ({person}) => ({items: rootsOf(person).map(itemOf)});

const ownDepartment: Answer = ({person}) => ({dept_id: person.department});

export const departments: Readonly<Record<string, Answer>> = {
  '/sale/index_page_department_tree_query/': tree,
  '/sale/whole_department_tree_query/': tree,
  '/sale/daily_report_whole_department_tree_query/': tree,
  '/sale/default_dept/': ownDepartment,
  '/sale/default_dept/daily_report/': ownDepartment,
};
