import {BackendFailure, fetchCaller, writtenText} from '@library/common/http';
import {errorReport} from '@library/common/monitoring';
import {appStorage, getObjectItem, userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {oncePerUser} from '@library/shared/data';
import {call, listOf, tellFailure} from '@library/shared/http';
import {isRecord} from '@library/core/isRecord';
import {latest} from '@library/core/latest';
import {onUserReset} from '@library/core/userReset';
import {
  buildDeptTree,
  DepartmentNodeType,
  type DeptNode,
  findPath,
  followPath,
  snakeDept,
  withChildren,
} from '@library/shared/org';
import {Toast} from 'vantel';
import type {SaleUserInfo} from '@library/shared/services/sales';
import {type DepartmentItem, tamskApi} from '../api/operations';
import {DEPARTMENT_LIST} from '../api/paths';
import {collectEmptySaleInfo, TRIGGER_PV} from '../events';
import {askSaleInfo} from '../home/saleInfo';
import {store} from '.';
import {dataBoardActions} from './dataBoard';
import {departmentActions as actions, type DepartmentParams} from './departments';

type Choice = {
  departmentValue: readonly (number | string)[];
  departmentText: string;
  departmentParams: DepartmentParams;
  departmentIsLast: boolean;
};
type Tree = readonly DeptNode[];
type Employee = {employeeId: number; employeeName: string};
export type EmployeesAnswer = {status?: number; data?: readonly Employee[]};

const sees = () => userInstance.getUsingInfo() ?? userInstance.getInfo();
const storageKey = () => `${sees().employeeId}-OSTREL-DATA-DEPARTMENT-V3.1.0`;
void appStorage.removeItem('OSTREL-DATA-DEPARTMENT-V2.4.0');

const remember = (choice: Choice) => appStorage.setItem(storageKey(), JSON.stringify(choice)).catch(() => {});

function show({departmentText, departmentValue, departmentParams, departmentIsLast}: Choice) {
  store.dispatch(actions.updateDepartmentText(departmentText));
  store.dispatch(actions.updateDepartmentValues(departmentValue));
  store.dispatch(actions.updateDepartmentParams(departmentParams));
  store.dispatch(actions.updateDepartmentIsLast(departmentIsLast));
}

async function fetchSaleInfo(): Promise<SaleUserInfo | undefined> {
  const {saleInfo} = store.getState().DepartmentPicker;
  if (saleInfo.auth_employee?.employee_id) return saleInfo;
  return askSaleInfo().catch(() => undefined);
}

/** The departments; `undefined` if they couldn't be loaded. */
async function fetchItems(): Promise<readonly DepartmentItem[] | undefined> {
  const fields = {end: 1, not_contain_all_employee: true} as const;
  const answer = await call(tamskApi.getDailyAnalysisDeptTree, fields).catch(() => undefined);
  return answer && (answer.items ?? []);
}

async function fetchEmployeeList(departmentId: number | string): Promise<Tree> {
  const answer = await fetchCaller.get<EmployeesAnswer>(DEPARTMENT_LIST, {params: {departmentId}});
  if (answer?.status !== 1) throw new BackendFailure('refused', writtenText(answer) ?? '');
  return listOf<Employee>(answer.data).map(({employeeId, employeeName}) => ({
    label: employeeName,
    value: employeeId,
    type: DepartmentNodeType.employee,
  }));
}

const isChoice = (value: unknown): value is Choice =>
  isRecord(value) && Array.isArray(value['departmentValue']) && isRecord(value['departmentParams']);

/**
 * The tree, if the remembered choice is still in it. If the choice is a person, the people of his department are added.
 */
async function findAgain(tree: Tree, {departmentValue, departmentParams}: Choice): Promise<Tree | undefined> {
  const isPerson = departmentParams.employeeId !== undefined;
  const above = isPerson ? departmentValue.slice(0, -1) : departmentValue;
  const path = followPath(tree, above);
  const last = path.at(-1);
  if (!last || path.length < above.length) return undefined;
  if (last.type !== DepartmentNodeType.lastDepartment) return isPerson ? undefined : tree;
  const asked = fetchEmployeeList(last.value);
  const people = await (isPerson ? asked : asked.catch((): Tree => []));
  const peopled = people.length > 0 ? withChildren(tree, path, people) : tree;
  return followPath(peopled, departmentValue).length === departmentValue.length ? peopled : undefined;
}

function defaultChoice(tree: Tree, saleInfo: SaleUserInfo | undefined): Choice {
  const {defaultDeptTreeId} = sees();
  const ownName = saleInfo?.auth_employee?.department;
  const isOwn = ({value, fullName}: DeptNode) =>
    defaultDeptTreeId ? String(value) === String(defaultDeptTreeId) : fullName === ownName;
  const path = findPath(tree, isOwn) ?? tree.slice(0, 1);
  const last = path.at(-1);
  return {
    departmentValue: path.map(({value}) => value),
    departmentText: last?.label ?? '',
    departmentParams: {departmentId: last?.value},
    departmentIsLast: last?.type === DepartmentNodeType.lastDepartment,
  };
}

const ownChoice = (saleInfo: SaleUserInfo | undefined): Choice => {
  const {employeeId, employeeName = ''} = sees();
  const {employee_id = employeeId, employee_name = employeeName} = saleInfo?.auth_employee ?? {};
  return {
    departmentValue: [],
    departmentText: employee_name,
    departmentParams: {employeeId: employee_id},
    departmentIsLast: false,
  };
};

/** The remembered choice, if the tree still has it; otherwise the user's own department. */
async function choose(tree: Tree, saleInfo: SaleUserInfo | undefined) {
  const own = {tree, choice: defaultChoice(tree, saleInfo), isToStay: true};
  const storage = await appStorage.getItem(storageKey()).catch(() => null);
  if (!storage) return own;
  let isReadable = false;
  try {
    const stored: unknown = JSON.parse(storage);
    isReadable = true;
    const found = isChoice(stored) && (await findAgain(tree, stored));
    return found ? {tree: found, choice: stored, isToStay: true} : own;
  } catch (error) {
    const position = 'DepartmentPicker_fetchDepartmentList';
    errorReport(error, {position, storage, data: JSON.stringify(tree)});
    // A choice that couldn't be looked up today stays stored: it may be found the next time.
    return {...own, isToStay: !isReadable};
  }
}

const loads = latest();
onUserReset(loads.cancel);

/** Shows the remembered choice at once. It is corrected when the tree is loaded. */
async function showRemembered(isCurrent: () => boolean) {
  const stored = await getObjectItem<object>(storageKey(), {});
  const {departmentId, employeeId} = store.getState().DepartmentPicker.departmentParams;
  if (isCurrent() && !departmentId && !employeeId && isChoice(stored)) show(stored);
}

async function load(isCurrent: () => boolean) {
  await showRemembered(isCurrent);
  const [saleInfo, items] = await Promise.all([fetchSaleInfo(), fetchItems()]);
  if (!isCurrent()) return;
  if (saleInfo) store.dispatch(actions.updateSaleInfo(saleInfo));
  if (!saleInfo?.auth_employee?.employee_id) collectEmptySaleInfo(saleInfo);
  if (!items) {
    const hadFailed = store.getState().DepartmentPicker.isProvisional;
    store.dispatch(actions.updateIsProvisional(true));
    if (!hadFailed) Toast.info('获取部门列表失败，请退出APP重试');
    return show(ownChoice(saleInfo));
  }
  const built = buildDeptTree(items, snakeDept);
  const {tree, choice, isToStay} =
    built.length > 0
      ? await choose(built, saleInfo)
      : {tree: built, choice: ownChoice(saleInfo), isToStay: true};
  if (!isCurrent()) return;
  if (isToStay) void remember(choice);
  store.dispatch(actions.updateDepartmentList(tree));
  show(choice);
  // Reset last, as the scope shown until now wasn't the user's choice.
  store.dispatch(actions.updateIsProvisional(false));
}

/** Loads the user's departments, unless they are there. Calls at the same time share one load. */
export const loadDepartments = oncePerUser(
  async () => {
    const isCurrent = loads.start();
    await load(isCurrent).catch(error => errorReport(error, {position: 'loadDepartments'}));
    if (isCurrent()) store.dispatch(dataBoardActions.updateDepartmentLoaded(true));
    return store.getState().DepartmentPicker.departmentCanPicker;
  },
  {isKept: canPick => canPick},
);

/** Adds the people of a department without others below it to the tree. */
export async function loadEmployees(path: Tree) {
  const department = path.at(-1);
  if (department?.type !== DepartmentNodeType.lastDepartment) return;
  const people = await fetchEmployeeList(department.value).catch((error: unknown) =>
    tellFailure(error, '获取人员列表失败，请重新选择部门'),
  );
  // The people loaded before stay.
  if (!people) return;
  const {departmentList} = store.getState().DepartmentPicker;
  store.dispatch(actions.updateDepartmentList(withChildren(departmentList, path, people)));
}

/** The user's choice. */
export type Chosen = {value: number | string; label: string; departmentParams: DepartmentParams};

export function confirmDepartment(path: Tree): Chosen | undefined {
  const last = path.at(-1);
  if (!last) return undefined;
  appEventBus.emit(TRIGGER_PV);
  const isPerson = last.type === DepartmentNodeType.employee;
  const departmentParams = isPerson ? {employeeId: last.value} : {departmentId: last.value};
  const choice: Choice = {
    departmentValue: path.map(({value}) => value),
    departmentText: isPerson ? last.label : path.map(({label}) => label).join('-'),
    departmentParams,
    departmentIsLast: last.type !== DepartmentNodeType.nomaral,
  };
  void remember(choice);
  show(choice);
  return {value: last.value, label: last.label, departmentParams};
}

/** The path to a department that isn't chosen yet, if there is one. Ids must have the same type as in the tree. */
export function findDepartment(departmentId: unknown): Tree | undefined {
  const {departmentList, departmentValues} = store.getState().DepartmentPicker;
  if (!departmentId || String(departmentValues.at(-1)) === String(departmentId)) return undefined;
  return findPath(
    departmentList,
    ({type, value}) => type !== DepartmentNodeType.employee && value === departmentId,
  );
}
