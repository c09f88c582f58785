import {usePagedRows} from '@library/shared/data';
import {useState} from 'react';
import {type StrategyRecord, updateStrategyOpInfo} from '../api/records';
import {fetchStrategies, type StrategyListQuery} from '../api/strategies';
import {useOperateEvents} from './operateAction';

type Page = {
  data: readonly StrategyRecord[];
  /** The total by which the list knows its end; 0 after an empty page. */
  total: number;
  /** The number of strategies that the back end has found, also for an empty page. */
  found: number;
};
export type StrategyListOptions = {
  /** The request without its page. */
  query: Omit<StrategyListQuery, 'pageNumber' | 'pageSize'>;
  /** Replaces the library's list by another one. */
  load?: (page: {pageNumber: number; pageSize: number}) => Promise<Page>;
  onLoaded?: (page: Page, pageNumber: number) => void;
  /** Called when the user pulls the list down. */
  onRefresh?: () => void;
};

const PAGE_SIZE = 10;

/** Strategies page by page. Their counts and marks follow the user's actions on other pages. */
export function useStrategyList({query, load, onLoaded, onRefresh}: StrategyListOptions) {
  const [rows, setRows] = useState<readonly StrategyRecord[]>([]);
  const list = usePagedRows<StrategyRecord, Page>({
    async request({page}) {
      const asked = {pageNumber: page, pageSize: PAGE_SIZE};
      const answer = await (load ? load(asked) : fetchStrategies({...asked, ...query}));
      onLoaded?.(answer, page);
      return answer;
    },
    trigger: [query],
    limit: PAGE_SIZE,
    held: {rows, keep: setRows},
    onRefresh,
  });

  useOperateEvents(({strategyId, actionType}) =>
    setRows(kept => {
      const after = (strategy: StrategyRecord) => updateStrategyOpInfo(strategy, actionType);
      if (strategyId === undefined) return kept.map(row => (row.collectibleFlag ? after(row) : row));
      const at = kept.findIndex(row => String(row.strategyId) === String(strategyId));
      return at < 0 ? kept : kept.with(at, after(kept[at] ?? {}));
    }),
  );
  return list;
}

export type StrategyList = ReturnType<typeof useStrategyList>;
