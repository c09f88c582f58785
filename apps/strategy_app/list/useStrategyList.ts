import {usePagedRows} from '@library/shared/data';
import {useState} from 'react';
import {type StrategyRecord, updateStrategyOpInfo} from '../api/records';
import {fetchStrategies, type StrategyListQuery} from '../api/strategies';
import {useOperateEvents} from './operateAction';

type Page = {
  data: readonly StrategyRecord[];
  /** How far the list goes. */
  total: number;
  /** How many there are, also where a page is empty. */
  found: number;
};
export type StrategyListOptions = {
  /** What is asked for, beside the page. */
  query: Omit<StrategyListQuery, 'pageNumber' | 'pageSize'>;
  /** It isn't known yet what to ask for. */
  skip?: boolean;
  /** Another list than the library's. */
  load?: (page: {pageNumber: number; pageSize: number}) => Promise<Page>;
  onLoaded?: (page: Page, pageNumber: number) => void;
};

const PAGE_SIZE = 10;

/** Strategies page by page. They follow what the user does with them elsewhere. */
export function useStrategyList({query, skip, load, onLoaded}: StrategyListOptions) {
  const [rows, setRows] = useState<readonly StrategyRecord[]>([]);
  const list = usePagedRows<StrategyRecord, Page>({
    async request({page}) {
      const asked = {pageNumber: page, pageSize: PAGE_SIZE};
      const answer = await (load ? load(asked) : fetchStrategies({...asked, ...query}));
      onLoaded?.(answer, page);
      return answer;
    },
    trigger: [query],
    skip,
    limit: PAGE_SIZE,
    held: {rows, keep: setRows},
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
