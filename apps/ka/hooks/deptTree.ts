import type {Id} from '@library/core/id';
import {
  buildDeptTree,
  camelDept,
  type CamelDept,
  type DeptNode,
  snakeDept,
  type SnakeDept,
} from '@library/shared/org';

export type DeptTreeNode = Pick<DeptNode, 'type'> & {
  readonly value: Id;
  /** The department's short name. */
  readonly label: string;
  readonly children?: readonly DeptTreeNode[];
  /** The number of levels from this department down, this one included. */
  readonly reverseDepth: number;
  readonly fullDeptName: string;
  /** The ids from the top department down to this one. */
  readonly fullDeptIdList: readonly Id[];
};

export type DeptTree = {
  readonly deptTree: readonly DeptTreeNode[];
  /** Every department by its id. */
  readonly deptDict: Readonly<Record<Id, DeptTreeNode>>;
};

export const noDepts: DeptTree = {deptTree: [], deptDict: {}};

/** The number of levels from which a department needs a filter for them. */
export const SHOW_LEVEL_FILTER_THRESHOLD = 2;
export const ALL_LEVEL_VALUE = 0;
export const ALL_LEVEL_OPTIONS = [{label: '全部层级', value: ALL_LEVEL_VALUE}] as const;

/** Stands ready. Whether there is more than one department to choose from. */
export const hasMoreLevel = (tree: readonly DeptTreeNode[]): boolean =>
  tree.length > 1 || !!tree[0]?.children?.length;

function describe(tree: readonly DeptNode[], {leavesHaveLists}: {leavesHaveLists: boolean}): DeptTree {
  const deptDict: Record<Id, DeptTreeNode> = {};
  const convert = (node: DeptNode, above: readonly Id[]): DeptTreeNode => {
    const {value, label, type, fullName = '', children = []} = node;
    const fullDeptIdList = [...above, value];
    const below = children.map(child => convert(child, fullDeptIdList));
    return (deptDict[value] = {
      value,
      label,
      type,
      ...((below.length > 0 || leavesHaveLists) && {children: below}),
      reverseDepth: 1 + Math.max(0, ...below.map(({reverseDepth}) => reverseDepth)),
      fullDeptName: fullName,
      fullDeptIdList,
    });
  };
  return {deptTree: tree.map(node => convert(node, [])), deptDict};
}

/** Converts departments of the sales gateway. */
export const convertDeptTree = (items: readonly SnakeDept[] | null | undefined): DeptTree =>
  describe(buildDeptTree(items, snakeDept), {leavesHaveLists: true});

/** Converts departments of the planning back end. Pickers show no further column for a leaf. */
export const convertSpecialDeptTree = (items: readonly CamelDept[] | null | undefined): DeptTree =>
  describe(buildDeptTree(items, camelDept), {leavesHaveLists: false});
