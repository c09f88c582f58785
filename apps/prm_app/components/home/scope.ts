import {fetchCaller} from '@library/common/http';
import {GET_COMPONENT_LIST} from '@library/common/http/paths';
import {logger} from '@library/common/monitoring';
import {appStorage} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {oncePerUser} from '@library/shared/data';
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

/** The area of the home page where the cards stand. */
const MODULE_ID = 100;

type Tree = readonly DeptNode[];
/** `allLabels` has also the cards that the user may yet put on his home page. */
type HomeGroup = CardGroup & {readonly allLabels: CardGroup['cardLabels']};
export type ChannelScope = {readonly roots: DeptPath; readonly groups: readonly HomeGroup[]};

const loadedChildren = new Map<string, Promise<DeptPath>>();
onUserReset(() => loadedChildren.clear());

/** Asked once for each department; after a failure the next one who needs them asks again. */
export function childrenOf({value}: DeptNode): Promise<DeptPath> {
  const key = String(value);
  const known = loadedChildren.get(key);
  if (known) return known;
  const loading = channelMetricsApi
    .getChildDept({deptId: value}, {quiet: true})
    .then(items => listOf<Parameters<typeof toNode>[0]>(items).map(toNode));
  loadedChildren.set(key, loading);
  loading.catch(() => {
    if (loadedChildren.get(key) === loading) loadedChildren.delete(key);
  });
  return loading;
}

/** The tree with all that stands beside and below a path. `gone` is what isn't there any more. */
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

/** All cards show the figures of the last one on this path, also in the next run. */
export function chooseDepartment(path: DeptPath) {
  store.dispatch(
    globalSearchActions.updateDepartmentList(
      path.map(node => ({...node, ...(node.children && {children: []})})),
    ),
  );
  // What can't be kept holds for this run.
  appStorage
    .setItem(GLOBAL_SEARCH_NAME, JSON.stringify({departmentList: path.map(writeNode)}))
    .catch(() => {});
}

async function restorePath(roots: DeptPath, isSameUser: () => boolean): Promise<void> {
  const stored = await storedPath();
  // A path that can't be checked now serves as it is.
  const {gone} = await openTree(roots, stored).catch(() => ({gone: undefined}));
  if (!isSameUser()) return;
  if (gone) logger.log(`部门${gone.label}(${gone.value})被删除了`, {position: '公共筛选器-部门'});
  if (stored.length > 0 && !gone) store.dispatch(globalSearchActions.updateDepartmentList(stored));
  else chooseDepartment(roots.slice(0, 1));
}

/** The groups with those of their cards that this user's home page has. */
async function loadGroups(): Promise<readonly HomeGroup[]> {
  const [groups, area] = await Promise.all([
    channelMetricsApi.getCardGroupList({}),
    fetchCaller.get<{components?: readonly {code: string}[] | null}>(GET_COMPONENT_LIST, {
      params: {moduleId: MODULE_ID},
    }),
  ]);
  const codes = new Set(listOf<{code: string}>(area?.components).map(({code}) => code));
  return listOf<CardGroup>(groups)
    .map(group => {
      const allLabels = listOf<{code: string}>(group.cardLabels);
      return {...group, allLabels, cardLabels: allLabels.filter(({code}) => codes.has(code))};
    })
    .filter(({cardLabels}) => cardLabels.length > 0);
}

/** Settles whose figures the cards show. Once for the run and the user: the home page is built anew at each return. */
export const loadScope = oncePerUser(async (): Promise<ChannelScope> => {
  const isSameUser = rememberUser();
  const [items, groups] = await Promise.all([channelMetricsApi.getRootDept({}), loadGroups()]);
  const nodes = listOf<Parameters<typeof toNode>[0]>(items).map(toNode);
  // A salesperson has nothing to choose.
  const roots = nodes.length === 1 && isEmployee(nodes[0]) ? [] : nodes;
  if (roots.length > 0) await restorePath(roots, isSameUser);
  if (isSameUser()) store.dispatch(globalSearchActions.updateValidFlag(true));
  return {roots, groups};
});
