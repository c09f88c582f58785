export type TreeRow = {children?: readonly TreeRow[]};

export type FlatRow<Row> = Row & {
  _expanded: boolean;
  _canExpanded: boolean;
  /** 0 for the top rows. */
  _level: number;
  /** The positions of the row and of all above it, from the top. */
  _path: readonly number[];
};

const childrenOf = <Row extends TreeRow>({children}: Row) => (children ?? []) as readonly Row[];

/** The visible rows, each above its children. Rows below closed ones are left out. */
export function flatten<Row extends TreeRow>(
  rows: readonly Row[],
  openKeys: readonly unknown[],
  rowKey: string,
): readonly FlatRow<Row>[] {
  const open = new Set(openKeys);
  const shown: FlatRow<Row>[] = [];
  const visit = (siblings: readonly Row[], above: readonly number[]) =>
    siblings.forEach((row, at) => {
      const isOpen = open.has((row as Record<string, unknown>)[rowKey]);
      const path = [...above, at];
      const children = childrenOf(row);
      shown.push({
        ...row,
        _expanded: isOpen,
        _canExpanded: children.length > 0,
        _level: above.length,
        _path: path,
      });
      if (isOpen) visit(children, path);
    });
  visit(rows, []);
  return shown;
}

/** Opens or closes a row. If its key is there twice, one is left. */
export function toggled<Key>(openKeys: readonly Key[] = [], key: Key): readonly Key[] {
  const at = openKeys.indexOf(key);
  return at < 0 ? [...openKeys, key] : openKeys.toSpliced(at, 1);
}

/** The keys of all rows, whatever their level. */
export const getAllExpandKeys = (
  rows: readonly (TreeRow & {key: string})[] | undefined = [],
): readonly string[] =>
  rows.flatMap(row => [row.key, ...getAllExpandKeys(row.children as readonly (TreeRow & {key: string})[])]);
