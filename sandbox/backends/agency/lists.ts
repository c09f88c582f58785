import type {ListAnswer} from '../../../apps/agent/api/lists';
import {type Call, Refusal} from '../../backend';
import {cutPage} from '../../cut';
import {dayUntil} from '../../kinds/channel';
import * as values from '../../kinds/values';
import {type AgencyAccount, agencyAccounts} from '../../world/agency';
import type {Figures} from './figures';

/** The accounts of the agency that the caller works for. */
export function accountsOf({person}: Call): readonly AgencyAccount[] {
  if (!person.agent) throw notYours();
  return agencyAccounts(person.agent);
}

const notYours = () => new Refusal(403, '无权限查看');

/** The rows with the wanted ids, or all rows without an id. Ids of other agencies only are refused. */
export function withId<Row>(rows: readonly Row[], wanted: unknown, idOf: (row: Row) => unknown): Row[] {
  const ids = [wanted ?? []]
    .flat()
    .filter(id => id !== '')
    .map(String);
  if (ids.length === 0) return [...rows];
  const found = rows.filter(row => ids.includes(String(idOf(row))));
  if (found.length === 0) throw notYours();
  return found;
}

/** The figure by which a list is sorted, for the name of a row's field. */
const figureOf = (field: string): keyof Figures => {
  if (/rate|ratio|ctr/i.test(field)) return 'clickRate';
  // "AvgConvertCnt" is the cost of a conversion.
  if (/avgconvert|convertcost|conversioncost|perconvert|cpa/i.test(field)) return 'convertCost';
  if (/convertcnt/i.test(field)) return 'convertCnt';
  if (/showcnt/i.test(field)) return 'showCnt';
  return 'cost';
};

/** The fields of every list that can be sorted by `sortField`. */
export const listFields = (sortField: readonly string[]) => ({
  page: values.page,
  size: values.page,
  sortField,
  sortDir: ['ascend', 'descend'],
});
export const periodFields = {beginDate: dayUntil('endDate'), endDate: values.day};
export const followKinds = {optimizerAccountType: ['ACTIVE', 'ATTENTION']};

/** Follows something or ends that, also if another phone has done so already. */
export const setFollowed = (followed: Set<string>, id: string, isFollowed: boolean) =>
  void followed[isFollowed ? 'add' : 'delete'](id);

type Listed<Item> = {item: Item; figures: Figures};

/**
 * Plays a list whose order changes between two pages: while accounts are sorted by today's costs, the last row of a
 * page comes again as the first one of the next.
 */
function overtaking<Row>(rows: readonly Row[], page: unknown = 1, size: unknown = 20): readonly Row[] {
  const at = (Number(page) - 1) * Number(size);
  const [above, first] = [rows[at - 1], rows[at]];
  return above && first ? rows.with(at - 1, first).with(at, above) : rows;
}

/** A page of rows in the order that the request names, behind the row that sums up all of them. */
export function listPage<Item, Row>(
  items: readonly Item[],
  fields: Record<string, any>,
  {
    figures,
    row,
    summary,
  }: {
    figures: (items: readonly Item[]) => Figures;
    row: (listed: Listed<Item>) => Row;
    summary: (figures: Figures) => Partial<Row>;
  },
): ListAnswer<Row> {
  const {sortField = '', sortDir = 'descend', page, size} = fields;
  const by = figureOf(String(sortField));
  const sign = sortDir === 'ascend' ? 1 : -1;
  // Rows without this figure come last.
  const worst = sign * Infinity;
  const sorted = items
    .map(item => ({item, figures: figures([item])}))
    .toSorted((one, other) => {
      const [a, b] = [one.figures[by] ?? worst, other.figures[by] ?? worst];
      return a === b ? 0 : sign * (a < b ? -1 : 1);
    });
  const listed = sortField === 'todayCost' ? overtaking(sorted, page, size) : sorted;
  return {total: sorted.length, data: [summary(figures(items)), ...cutPage(listed, page, size).map(row)]};
}
