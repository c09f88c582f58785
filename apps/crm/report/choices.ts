import {environment} from '@library/common/config';
import type {DictionaryItem, TypeNode} from '../api/customers';
import type {SaleUserInfo} from '@library/shared/services/sales';

/** The public sales department. Its reports also need brands and the customer's place in its business group. */
export const PUBLIC_DEPARTMENT_ID = environment === 'test' ? 8000003843 : 123611;

export const isInPublicDepartment = ({auth_employee}: SaleUserInfo) =>
  auth_employee.department_list?.includes(PUBLIC_DEPARTMENT_ID) ?? false;

/** The path to the first type of the tree. */
export function getInitialCustomerType([first]: readonly TypeNode[]): number[] {
  return first ? [first.value, ...getInitialCustomerType(first.children ?? [])] : [];
}

/** The name of the type at the end of a path; `undefined` if the path isn't in the tree. */
export function getCustomerTypeName(
  tree: readonly TypeNode[],
  [value, ...below]: readonly number[],
): string | undefined {
  const node = tree.find(one => one.value === value);
  return node?.children?.length ? getCustomerTypeName(node.children, below) : node?.label;
}

/** The keys of all business lines, without those that only group others. */
export const getInitialProductLines = (tree: readonly DictionaryItem[]): DictionaryItem['key'][] =>
  tree.flatMap(({key, children}) => (children?.length ? getInitialProductLines(children) : key));

/** Whether a tree still contains a chosen path. */
export const leadsTo = (tree: readonly DictionaryItem[], [key, ...below]: readonly unknown[]): boolean => {
  const node = tree.find(one => one.key === key);
  return !!node && (below.length === 0 || leadsTo(node.children ?? [], below));
};
