import {getLastLevelDeptName} from '../../text/values';

export type DeptNames = {
  /** With all levels: "商业化-中国销售". */
  readonly dept_name?: string | null;
  readonly is_front_line_leader?: boolean | null;
};

/** The leader of salespeople sees the name of his team, too. */
export const scopeTitle = (title: string, {dept_name, is_front_line_leader}: DeptNames) =>
  is_front_line_leader && dept_name ? `${title}-${getLastLevelDeptName(dept_name)}` : title;
