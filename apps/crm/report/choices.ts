import {environment} from '@library/common/config';
import type {DictionaryItem, TypeNode} from '../api/customers';
import type {SaleUserInfo} from '@library/shared/services/sales';

/** The public sales department, which also tells brands and the customer's place in his group. */
export const PUBLIC_DEPARTMENT_ID = environment === 'test' ? 8000003843 : 123611;

export const isInPublicDepartment = ({auth_employee}: SaleUserInfo) =>
  auth_employee.department_list?.includes(PUBLIC_DEPARTMENT_ID) ?? false;

/** The first type, from the first level of the tree down. */
export function getInitialCustomerType([first]: readonly TypeNode[]): number[] {
  return first ? [first.value, ...getInitialCustomerType(first.children ?? [])] : [];
}

/** Nothing for a path that doesn't lead to a type. */
export function getCustomerTypeName(
  tree: readonly TypeNode[],
  [value, ...below]: readonly number[],
): string | undefined {
  const node = tree.find(one => one.value === value);
  return node?.children?.length ? getCustomerTypeName(node.children, below) : node?.label;
}

/** All business lines, without what only groups them. */
export const getInitialProductLines = (tree: readonly DictionaryItem[]): DictionaryItem['key'][] =>
  tree.flatMap(({key, children}) => (children?.length ? getInitialProductLines(children) : key));

/** Whether a tree still offers what was chosen from it. */
export const leadsTo = (tree: readonly DictionaryItem[], [key, ...below]: readonly unknown[]): boolean => {
  const node = tree.find(one => one.key === key);
  return !!node && (below.length === 0 || leadsTo(node.children ?? [], below));
};
