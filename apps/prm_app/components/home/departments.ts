import {isRecord} from '@library/core/isRecord';
import {DepartmentNodeType, type DeptNode} from '@library/shared/org';
import type {DeptItem, Scope} from '../../api';

/** A department or a salesperson. 1 is the highest level. */
export type ChannelDeptNode = DeptNode & {readonly level: number};
export type DeptPath = readonly ChannelDeptNode[];

const {nomaral, lastDepartment, employee} = DepartmentNodeType;

export function toNode(item: DeptItem): ChannelDeptNode {
  const {departmentId, departmentShowName, employeeId, employeeName, isEmployee, hasChild, level} = item;
  if (isEmployee) {
    return {value: employeeId ?? '', label: employeeName ?? '', type: employee, level: level ?? 1};
  }
  return {
    value: departmentId ?? '',
    label: departmentShowName ?? '',
    type: hasChild ? nomaral : lastDepartment,
    level: level ?? 1,
    // An empty list makes the picker show a column, which fills once it is loaded.
    ...(hasChild && {children: []}),
  };
}

export const hasChildren = (node: DeptNode | undefined) => node?.type === nomaral;
export const isEmployee = (node: DeptNode | undefined) => node?.type === employee;

/** A node as it is stored. */
export const writeNode = (node: ChannelDeptNode) => ({
  value: node.value,
  label: node.label,
  level: node.level,
  isEmployee: isEmployee(node),
  hasChild: hasChildren(node),
  children: [],
});

/** Reads a node from a link or from storage. Some have a `type` in place of the fields that `writeNode` gives. */
export function readNode(node: unknown): ChannelDeptNode | undefined {
  if (!isRecord(node) || !['value', 'label'].every(name => name in node)) return undefined;
  const {value, label, ...more} = node as ReturnType<typeof writeNode> & Partial<ChannelDeptNode>;
  const kind =
    more.type === undefined ? more : {isEmployee: more.type === employee, hasChild: more.type === nomaral};
  return toNode({
    ...kind,
    departmentId: value,
    departmentShowName: label,
    employeeId: value,
    employeeName: label,
    level: more.level,
  });
}

const shortNames: Readonly<Record<string, string>> = {
  168686: '创意',
  205091: '流量',
  205090: '全域',
  139931: '汽车',
  100007: '广告执行',
  104993: '运营策略',
  175118: '策略支持',
};

/** The name of a department in charts. */
export const formatDeptName = ({value, label}: DeptNode): string => shortNames[String(value)] ?? label;

/** From this level on, a name is written with those of the departments above. */
const TEAM_LEVEL = 3;

export function getDepartmentName(path: DeptPath): string {
  const last = path.at(-1);
  if (!last) return '请选择部门';
  if (last.level <= TEAM_LEVEL) return last.label;
  return path
    .filter(({level}) => level >= TEAM_LEVEL)
    .map(({label}) => label)
    .join('-');
}

/** The last node of the path as fields of a request. */
export function formatDeptRequestParams(path: DeptPath): Scope {
  const last = path.at(-1);
  if (!last) return {};
  return isEmployee(last) ? {chooseSalesId: last.value} : {deptId: last.value};
}
