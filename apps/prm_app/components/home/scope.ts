import {fetchCaller} from '@library/common/http';
import {GET_COMPONENT_LIST} from '@library/common/http/paths';
import {logger} from '@library/common/monitoring';
import {appStorage} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {once, oncePerUser} from '@library/shared/data';
import {listOf} from '@library/shared/http';
import {type DeptNode, followPath, withChildren} from '@library/shared/org';
import {type CardGroup, channelMetricsApi} from '../../api';
import {store} from '../../store';
import {GLOBAL_SEARCH_NAME, globalSearchActions} from '../../store/globalSearch';
import {
  type ChannelDeptNode,
  type DeptPath,
  hasChildren,
  isEmployee,
  readNode,
  toNode,
  writeNode,
} from './departments';

/** The id of the home page's area with the cards. */
const MODULE_ID = 100;

type Tree = readonly DeptNode[];
export type ChannelScope = {readonly roots: DeptPath; readonly groups: readonly CardGroup[]};

const loadedChildren = new Map<string, () => Promise<DeptPath>>();
onUserReset(() => loadedChildren.clear());

/** The departments and people below a department. They are loaded once; after a failure the next call tries again. */
export function childrenOf({value}: DeptNode): Promise<DeptPath> {
  const key = String(value);
  const load =
    loadedChildren.get(key) ??
    once(async () =>
      listOf<Parameters<typeof toNode>[0]>(await channelMetricsApi.getChildDept({deptId: value})).map(toNode),
    );
  loadedChildren.set(key, load);
  return load();
}

/** The tree with all nodes beside and below a path. `gone` is the first node of the path that no longer exists. */
export async function openTree(roots: Tree, path: DeptPath): Promise<{tree: Tree; gone?: ChannelDeptNode}> {
  let tree = roots;
  for (const [at, node] of path.entries()) {
    const way = followPath(
      tree,
      path.slice(0, at + 1).map(({value}) => value),
    );
    if (way.length <= at) return {tree, gone: node};
    if (hasChildren(node)) tree = withChildren(tree, way, await childrenOf(node));
  }
  return {tree};
}

async function storedPath(): Promise<DeptPath> {
  try {
    const record: unknown = JSON.parse((await appStorage.getItem(GLOBAL_SEARCH_NAME)) ?? 'null');
    const path = isRecord(record) ? listOf<unknown>(record['departmentList']) : [];
    const nodes = path.map(readNode);
    return nodes.every(node => node !== undefined) ? nodes : [];
  } catch {
    return [];
  }
}

/** Stores the path, and makes all cards show the figures of its last node. */
export function chooseDepartment(path: DeptPath) {
  store.dispatch(
    globalSearchActions.updateDepartmentList(
      path.map(node => ({...node, ...(node.children && {children: []})})),
    ),
  );
  // If the path can't be stored, it holds for this run only.
  appStorage
    .setItem(GLOBAL_SEARCH_NAME, JSON.stringify({departmentList: path.map(writeNode)}))
    .catch(() => {});
}

async function restorePath(roots: DeptPath, isSameUser: () => boolean): Promise<void> {
  const stored = await storedPath();
  // If the path can't be checked now, it is used as it is.
  const {gone} = await openTree(roots, stored).catch(() => ({gone: undefined}));
  if (!isSameUser()) return;
  if (gone) logger.log(`部门${gone.label}(${gone.value})被删除了`, {position: '公共筛选器-部门'});
  if (stored.length > 0 && !gone) store.dispatch(globalSearchActions.updateDepartmentList(stored));
  else chooseDepartment(roots.slice(0, 1));
}

/** The groups with cards on the user's home page. */
async function loadGroups(): Promise<readonly CardGroup[]> {
  const [groups, area] = await Promise.all([
    channelMetricsApi.getCardGroupList({}),
    fetchCaller.get<{components?: readonly {code: string}[] | null}>(GET_COMPONENT_LIST, {
      params: {moduleId: MODULE_ID},
    }),
  ]);
  const codes = new Set(listOf<{code: string}>(area?.components).map(({code}) => code));
  return listOf<CardGroup>(groups)
    .map(group => ({...group, cardLabels: listOf<{code: string}>(group.cardLabels)}))
    .filter(({cardLabels}) => cardLabels.some(({code}) => codes.has(code)));
}

/** Loads the highest departments, and settles the scope of the cards. */
const loadRoots = oncePerUser(async (): Promise<DeptPath> => {
  const isSameUser = rememberUser();
  const nodes = listOf<Parameters<typeof toNode>[0]>(await channelMetricsApi.getRootDept({})).map(toNode);
  // Salespeople have no department to choose.
  const roots = nodes.length === 1 && isEmployee(nodes[0]) ? [] : nodes;
  if (roots.length > 0) await restorePath(roots, isSameUser);
  if (isSameUser()) store.dispatch(globalSearchActions.updateValidFlag(true));
  return roots;
});

/** The groups load each time, as the user may have added other cards to his home page. */
export async function loadScope(): Promise<ChannelScope> {
  const [roots, groups] = await Promise.all([loadRoots(), loadGroups()]);
  return {roots, groups};
}
