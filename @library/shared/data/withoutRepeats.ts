import type {Id} from '@library/core/id';

/** Drops rows that were there before. New rows at the top shift the pages, so that the next page repeats some. */
export function withoutRepeats<Row>(rows: readonly Row[], idOf: (row: Row) => Id): readonly Row[] {
  const seen = new Set<string>();
  return rows.filter(row => seen.size < seen.add(String(idOf(row))).size);
}
