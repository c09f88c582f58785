import {listOf} from '@library/shared/http';
import {type DiagnoseNode, EDiagnoseTypeEnum, type DiagnoseType} from '../../api/diagnosis';

/** A group, account or plan, as the cards and the table show it. */
export type DiagnosisRow = {
  /** The names or ids from the group down, as the order may change with newer figures. */
  key: string;
  type: DiagnoseType;
  id?: number | string;
  name: string;
  diff: number;
  ratio: number;
  children: readonly DiagnosisRow[];
};

const levels = [EDiagnoseTypeEnum.group, EDiagnoseTypeEnum.account, EDiagnoseTypeEnum.plan] as const;

const rowsAt = (nodes: unknown, level: number, above: string): readonly DiagnosisRow[] => {
  const type = levels[level];
  if (!type) return [];
  const taken = new Set<string>();
  return listOf<DiagnoseNode>(nodes).map(({id, name, diff, ratio, child}, at) => {
    const path = `${above}/${id ?? name}`;
    // Several groups without a name would have the same key.
    const key = taken.has(path) ? `${path} ${at}` : path;
    taken.add(key);
    return {key, type, id, name: name || '--', diff, ratio, children: rowsAt(child, level + 1, key)};
  });
};

/** The rows of all groups, with their accounts, and these with their plans. */
export const diagnosisRows = (groups: readonly DiagnoseNode[]) => rowsAt(groups, 0, '');

/** The account or plan to diagnose; `undefined` for groups, which have no diagnosis. */
export const targetOf = ({type, id, name}: DiagnosisRow) =>
  id === undefined || type === EDiagnoseTypeEnum.group ? undefined : {type, id, name};
