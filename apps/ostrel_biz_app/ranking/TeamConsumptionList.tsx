import {memo, type ReactNode} from 'react';
import type {Scope} from '../api/operations';
import {ConsumptionTable} from './ConsumptionTable';
import type {RankingMode, Sorter, TeamMode} from './modes';
import {RankingFrame} from './RankingFrame';
import {useRankingRows} from './useRankingRows';

export type RankingListProps<Mode extends RankingMode> = {
  mode: Mode;
  scope: Scope;
  /** Whether the departments are loaded, and with them the scope of the rows. */
  isReady: boolean;
  defaultSorter?: Sorter;
  focusList: readonly string[];
  /** Called when the rows were loaded anew. */
  onInitialFetch: (mode: RankingMode) => void;
  /** Draws the heading above the rows. */
  renderTableTitle: (mode: RankingMode, isConsumerGoodsDept?: boolean) => ReactNode;
};

/** Departments or salespeople by their customers' consumption. Memoized, as the page keeps all its rankings mounted. */
export const TeamConsumptionList = memo(function TeamConsumptionList({
  mode,
  focusList,
  isSaleView,
  renderTableTitle,
  ...request
}: RankingListProps<TeamMode> & {isSaleView: boolean}) {
  const ranking = useRankingRows({mode, ...request});
  return (
    <RankingFrame ranking={ranking} head={renderTableTitle(mode)} isWide={ranking.rows.length > 0}>
      <ConsumptionTable
        ref={ranking.table}
        type={mode}
        data={ranking.rows}
        loading={ranking.isLoading}
        focusList={focusList}
        initSortParams={ranking.sorter}
        onSorterChange={ranking.sortBy}
        isSaleView={isSaleView}
      />
    </RankingFrame>
  );
});
