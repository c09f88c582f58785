import {listOf} from '@library/common/http';

/** A node of the planning back end's enumerations. */
export type SystemEnumItem = {
  code: string | number;
  desc: string;
  children?: readonly SystemEnumItem[];
  /** Shown, but not to be chosen. */
  optional?: boolean;
  /** What else filters may ask for. */
  extMap?: Readonly<Record<string, readonly unknown[]>>;
};

/** The same for pickers. */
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

/** The number 1 and the text "1" are different codes. Nothing for a code that the list doesn't have. */
export const enumLabel = (list: readonly SystemEnumItem[] | undefined, code: unknown): string =>
  findNode(list, item => item.code === code)?.desc ?? '';

/** Whether the choice holds all that can be chosen at the first level. */
export const hasAllCodes = (
  list: readonly SystemEnumItem[] | undefined,
  codes: readonly unknown[],
): boolean => (list ?? []).every(({code}) => codes.includes(code));

const MISSING = '--';

/** One code or several as a text for the screen. */
export const renderEnum = (list: readonly SystemEnumItem[] | undefined, value: unknown): string =>
  [value]
    .flat()
    .map(code => enumLabel(list, code))
    .join('，') || MISSING;

/** The nodes without children. */
export const enumLeaves = (items: readonly SystemEnumItem[] | undefined): SystemEnumItem[] =>
  (items ?? []).flatMap(item => (item.children?.length ? enumLeaves(item.children) : [item]));
