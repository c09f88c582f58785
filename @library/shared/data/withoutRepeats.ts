import type {Id} from '@library/core/id';

/**
 * Drops rows that were there before. New rows at the top shift the pages, so that the next page repeats some.
 * Rows without an id all stay.
 */
export function withoutRepeats<Row>(
  rows: readonly Row[],
  idOf: (row: Row) => Id | undefined,
): readonly Row[] {
  const seen = new Set<string>();
  return rows.filter(row => {
    const id = idOf(row) ?? undefined;
    return id === undefined || seen.size < seen.add(String(id)).size;
  });
}
