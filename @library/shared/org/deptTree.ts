import {listOf} from '@library/common/http';

/** A department with others below it, a lowest department, or a person. */
export const DepartmentNodeType = {nomaral: 0, lastDepartment: 1, employee: 2} as const;

export type DeptNode = {
  /** The short name. */
  label: string;
  value: number | string;
  type: (typeof DepartmentNodeType)[keyof typeof DepartmentNodeType];
  /** The names of all levels down to this one, as the back end joins them. */
  fullName?: string;
  /** Missing if the node can't have any: then the picker shows no further column. */
  children?: readonly DeptNode[];
};

export type DeptFields<Item> = {
  id: (item: Item) => number | string;
  /** The names of all levels, joined by "-". */
  name: (item: Item) => string;
  children: (item: Item) => readonly Item[] | null | undefined;
  /** Leaves out nodes that the user may not see, with everything below them. */
  isVisible?: (item: Item) => boolean;
};

export type SnakeDept = {
  department_id: number | string;
  department_name: string;
  child_departments?: readonly SnakeDept[] | null;
};
export type CamelDept = {
  departmentId: number | string;
  departmentName: string;
  childDepartments?: readonly CamelDept[] | null;
};

/** Departments as the sales gateway sends them. */
export const snakeDept: DeptFields<SnakeDept> = {
  id: ({department_id}) => department_id,
  name: ({department_name}) => department_name,
  children: ({child_departments}) => child_departments,
};
/** Departments as the planning system sends them. */
export const camelDept: DeptFields<CamelDept> = {
  id: ({departmentId}) => departmentId,
  name: ({departmentName}) => departmentName,
  children: ({childDepartments}) => childDepartments,
};

/** The last level of a full name; a name that ends in "-" stays whole. */
const shortName = (fullName: string) => fullName.split('-').at(-1) || fullName;

export function buildDeptTree<Item>(
  items: readonly Item[] | null | undefined,
  fields: DeptFields<Item>,
): readonly DeptNode[] {
  const all = listOf<Item>(items);
  const shown = fields.isVisible ? all.filter(fields.isVisible) : all;
  return shown.map(item => {
    const fullName = fields.name(item) ?? '';
    const children = buildDeptTree(fields.children(item), fields);
    const type = children.length > 0 ? DepartmentNodeType.nomaral : DepartmentNodeType.lastDepartment;
    return {label: shortName(fullName), value: fields.id(item), type, fullName, children};
  });
}

/** The path to the first node that passes the test: first on this level, then below each node. */
export function findPath(
  tree: readonly DeptNode[],
  test: (node: DeptNode) => boolean,
): readonly DeptNode[] | undefined {
  const here = tree.find(test);
  if (here) return [here];
  for (const node of tree) {
    const below = findPath(node.children ?? [], test);
    if (below) return [node, ...below];
  }
  return undefined;
}

/** The nodes with these ids, from the top. The path ends early if a node doesn't exist any more. */
export function followPath(
  tree: readonly DeptNode[],
  ids: readonly (number | string)[],
): readonly DeptNode[] {
  const [id, ...rest] = ids;
  const node = tree.find(({value}) => String(value) === String(id));
  return node ? [node, ...followPath(node.children ?? [], rest)] : [];
}

/** The tree, in which the last node of the path has other children. */
export function withChildren(
  tree: readonly DeptNode[],
  path: readonly DeptNode[],
  children: readonly DeptNode[],
): readonly DeptNode[] {
  const [first, ...rest] = path;
  return tree.map(node => {
    if (String(node.value) !== String(first?.value)) return node;
    return {
      ...node,
      children: rest.length > 0 ? withChildren(node.children ?? [], rest, children) : children,
    };
  });
}

/** The tree without its people. */
export const withoutEmployees = (tree: readonly DeptNode[]): readonly DeptNode[] =>
  tree.map(({children, ...node}) =>
    node.type === DepartmentNodeType.nomaral ? {...node, children: withoutEmployees(children ?? [])} : node,
  );
