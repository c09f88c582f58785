import type {Call} from '../../backend';

/** The rows that match the caller's search, in the order that it names. */
export function found<Row extends object>(
  {query}: Call,
  rows: readonly Row[],
  name: keyof Row,
): readonly Row[] {
  const {searchName = '', sortBy, sortType} = query;
  const matching = rows.filter(row => String(row[name]).includes(searchName.trim()));
  if (!sortBy || !sortType) return matching;
  const way = sortType === 'DESCEND' ? -1 : 1;
  const numberOf = (row: Row) => Number(row[sortBy as keyof Row]);
  return matching.toSorted((one, other) => way * (numberOf(one) - numberOf(other)));
}
