/*
 * Sorts and searches the rows of the card tables; results are new arrays, so shared constant rows
 * keep their order.
 */
import type {Call} from '../../backend';

/**
 * Number lets booleans sort as 0 and 1. For 3 and 5, way 1 gives -2 and puts 3 first; way -1 gives
 * 2.
 */
const by =
  <Row>(name: keyof Row, way: 1 | -1) =>
  (one: Row, other: Row) =>
    way * (Number(one[name]) - Number(other[name]));

export const highestFirst = <Row>(rows: readonly Row[], name: keyof Row): readonly Row[] =>
  rows.toSorted(by(name, -1));

/** The rows that match the caller's search, in the order that it names. */
export function found<Row>({query}: Call, rows: readonly Row[], name: keyof Row): readonly Row[] {
  const {searchName = '', sortBy, sortType} = query;
  const matching = rows.filter(row => String(row[name]).includes(searchName.trim()));
  if (!sortBy || !sortType) return matching;
  return matching.toSorted(by(sortBy as keyof Row, sortType === 'DESCEND' ? -1 : 1));
}
