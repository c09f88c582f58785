import type {RankingRow} from '../../api';
import {rankingColumns} from '../rankings/columns';
import {sortRows} from './sortRows';
import {useSortedSearch} from './useTableRequest';
import {RankingTable} from './RankingTable';

const place = {cardCode: 'gallery'};

const rows = Array.from({length: 12}, (_, at): RankingRow => {
  const cost = (12 - at) * 100_000;
  return {
    firstAgentCompanyId: 6001 + at,
    firstAgentCompanyName: `启航代理${at + 1}`,
    yesPerformanceCost: cost,
    yesPerformanceCostRate: at % 2 === 0 ? 0.25 : -0.2,
    performanceRatio: 0.1,
    columnRatio: (12 - at) / 78,
    b2dPerformanceCost: at % 2 === 0 ? cost * 0.8 : cost * 1.25,
    b4dPerformanceCost: cost,
    b6dPerformanceCost: cost * 0.5,
  };
});

export function AgentRanking() {
  const sortedSearch = useSortedSearch();
  return (
    <RankingTable
      rows={sortRows(rows, sortedSearch.fields)}
      columns={rankingColumns({
        line: 'ad',
        side: 'agent',
        date: {dateDimension: 'THIS_MONTH'},
        place,
        word: undefined,
        onOpen: () => undefined,
      })}
      sortedSearch={sortedSearch}
      fixedColNums={2}
      loading={false}
      hasFailed={false}
      reload={() => undefined}
      place={place}
    />
  );
}
