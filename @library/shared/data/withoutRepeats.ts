import type {Id} from '@library/core/id';

/** New rows shift the pages, so that the next one brings some again. Each is shown once, where it came first. */
export function withoutRepeats<Row>(rows: readonly Row[], idOf: (row: Row) => Id): readonly Row[] {
  const seen = new Set<string>();
  return rows.filter(row => seen.size < seen.add(String(idOf(row))).size);
}
