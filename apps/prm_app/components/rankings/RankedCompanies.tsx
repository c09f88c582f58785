import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import type {BelowQuery, DateRangeValue, RankingQuery, RankingRow, SortedSearch} from '../../api';
import type {Place} from '../../events';
import {NameText} from '../card/NameText';
import {RankingTable} from '../tables/RankingTable';
import {SearchedTable} from '../tables/SearchedTable';
import {TableSheet} from '../tables/TableSheet';
import {sortRows} from '../tables/sortRows';
import {type SortedSearchState, useTableRequest, useSortedSearch} from '../tables/useTableRequest';
import {rankingColumns} from './columns';
import {type LineName, lines, type Side, sides} from './definitions';

type RankingProps = {
  line: LineName;
  side: Side;
  date: DateRangeValue;
  /** `undefined` until it is settled. */
  query: RankingQuery | undefined;
  place: Place;
};

const FIXED = 2;
/** The margins of the card and of the table. */
const SIDES = 44;
const MOST_ROWS = 100;

/** Searches and sorts rows for back ends that don't. */
function arrange(
  rows: readonly RankingRow[],
  {searchName = '', ...sort}: SortedSearch,
  side: Side,
): readonly RankingRow[] {
  const word = searchName.trim();
  return sortRows(rows, sort)
    .filter(row => word === '' || row[sides[side].nameKey]?.includes(word))
    .slice(0, MOST_ROWS);
}

/** The agents or customers below a row. The search text and the order stay for the next row. */
function CompaniesBelow({
  line,
  side,
  date,
  query,
  below,
  place,
  sortedSearch,
}: RankingProps & {below: BelowQuery; sortedSearch: SortedSearchState}) {
  const {isSearched, [side]: ranking} = lines[line];
  const {data, ...state} = useTableRequest(
    ranking.ask,
    query && {...query, ...below, ...(isSearched && {searchName: ''})},
    isSearched ? sortedSearch : {...sortedSearch, fields: {}},
  );
  return (
    <SearchedTable
      {...state}
      isWhole
      fixedColNums={FIXED}
      sortedSearch={sortedSearch}
      placeholder={sides[side].placeholder}
      rows={data && (isSearched ? data : arrange(data, sortedSearch.fields, side))}
      columns={rankingColumns({line, side, date, place, word: sortedSearch.searchName})}
    />
  );
}

/** Agents or customers by yesterday's costs. Each row opens the customers or agents that belong to it. */
export function RankedCompanies({line, side, date, query, place}: RankingProps) {
  const {isSearched, [side]: ranking} = lines[line];
  const {nameKey, title, placeholder, below} = sides[side];
  const room = useWindowDimensions().width - SIDES;
  const sortedSearch = useSortedSearch();
  const searchBelow = useSortedSearch();
  // The row stays while the drawer closes.
  const [opened, setOpened] = useState<{row: RankingRow; isOpen: boolean}>();
  const {data, ...state} = useTableRequest(
    ranking.ask,
    query && {...query, ...(isSearched && {searchName: ''})},
    sortedSearch,
  );
  return (
    <>
      <RankingTable
        {...state}
        fixedColNums={FIXED}
        sortedSearch={sortedSearch}
        placeholder={isSearched ? placeholder : undefined}
        rows={data}
        columns={rankingColumns({
          line,
          side,
          date,
          place,
          room,
          word: sortedSearch.searchName,
          onOpen: row => setOpened({row, isOpen: true}),
        })}
        place={place}
      />
      <TableSheet
        visible={opened?.isOpen === true}
        onClose={() => setOpened(old => old && {...old, isOpen: false})}
        title={opened && <NameText isHeading name={opened.row[nameKey] ?? ''} title={title} />}
      >
        {opened && (
          <CompaniesBelow
            line={line}
            side={below}
            date={date}
            query={query}
            below={ranking.below(opened.row)}
            place={place}
            sortedSearch={searchBelow}
          />
        )}
      </TableSheet>
    </>
  );
}
