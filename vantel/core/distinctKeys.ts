/**
 * Makes the `keyExtractor` of a list. A row that moves while the list is loaded comes with two pages, and with two
 * equal keys one of them would never disappear. So a repeated key gets a number.
 */
export function distinctKeys<Row>(rows: readonly Row[], keyOf: (row: Row, index: number) => string) {
  const times = new Map<string, number>();
  const keys = rows.map((row, index) => {
    const key = keyOf(row, index);
    const before = times.get(key) ?? 0;
    times.set(key, before + 1);
    return before === 0 ? key : `${key} (${before})`;
  });
  return (_row: Row, index: number) => keys[index] ?? String(index);
}
