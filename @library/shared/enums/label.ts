import {listOf} from '@library/common/http';

/** A node of the planning system's enumerations. */
export type SystemEnumItem = {
  code: string | number;
  desc: string;
  children?: readonly SystemEnumItem[];
  /** False for a node that is shown and can't be chosen. */
  optional?: boolean;
  /** Further properties of the node, by which filters select. */
  extMap?: Readonly<Partial<Record<'includeRecordType' | 'belongDepartmentIds', readonly unknown[]>>>;
};

/** A node of an enumeration as pickers take it. */
export type EnumOption = Omit<SystemEnumItem, 'code' | 'desc' | 'children' | 'optional'> & {
  value: string | number;
  label: string;
  disabled: boolean;
  children?: readonly EnumOption[];
};

export const formatEnum = (items?: readonly SystemEnumItem[] | null): EnumOption[] =>
  listOf<SystemEnumItem>(items).map(({code, desc, children, optional, ...rest}) => ({
    ...rest,
    value: code,
    label: desc,
    disabled: optional === false,
    ...(children?.length ? {children: formatEnum(children)} : {}),
  }));

type Tree<Node> = {readonly children?: readonly Node[]};

/** The first that fits, a node before its children. */
export function findNode<Node extends Tree<Node>>(
  nodes: readonly Node[] | undefined,
  fits: (node: Node) => boolean,
): Node | undefined {
  for (const node of nodes ?? []) {
    const found = fits(node) ? node : findNode(node.children, fits);
    if (found) return found;
  }
  return undefined;
}

/**
 * The text for a code, also of a child; empty for an unknown code. The number 1 and the text "1" are different codes.
 */
export const enumLabel = (list: readonly SystemEnumItem[] | undefined, code: unknown): string =>
  findNode(list, item => item.code === code)?.desc ?? '';

/** Whether `codes` holds all codes of the first level. */
export const hasAllCodes = (
  list: readonly SystemEnumItem[] | undefined,
  codes: readonly unknown[],
): boolean => (list ?? []).every(({code}) => codes.includes(code));

const MISSING = '--';

/** The texts for one code or several, joined; "--" if there are none. */
export const renderEnum = (list: readonly SystemEnumItem[] | undefined, value: unknown): string =>
  [value]
    .flat()
    .map(code => enumLabel(list, code))
    .join('，') || MISSING;

/** The nodes without children. */
export const enumLeaves = (items: readonly SystemEnumItem[] | undefined): SystemEnumItem[] =>
  (items ?? []).flatMap(item => (item.children?.length ? enumLeaves(item.children) : [item]));
