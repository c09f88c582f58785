/*
 * Shows a sheet with brand costs per agent or customer. The sheet owns the tab and the state of
 * search and sort; BrandCosts sends the request and fills the table. Search and sort take
 * different ways: the settled name becomes part of the query, while sorting rearranges the rows
 * that were received.
 */
import {useState} from 'react';
import {type TableColumn, View} from '@norrvik-tesk/vantel';
import {
  agentThenCustomer,
  type BrandCostRow,
  type BrandDetailQuery,
  brandPeriods,
  type BrandQuery,
  channelMetricsApi,
  CostDimension,
} from '../../api';
import {NameText} from '../../components/card/NameText';
import {TabBar} from '../../components/card/TabBar';
import {useCardRequest} from '../../components/card/useCardRequest';
import {figureColumns, nameCell, sortable} from '../../components/tables/columns';
import {SearchedTable} from '../../components/tables/SearchedTable';
import {TableSheet} from '../../components/tables/TableSheet';
import {sortRows} from '../../components/tables/sortRows';
import {
  type SortedSearchState,
  useSettledName,
  useSortedSearch,
} from '../../components/tables/useTableRequest';
import type {Place} from '../../events';

const {money, ratio} = figureColumns<BrandCostRow>();

/**
 * The columns depend on the query and the typed word, so they are built on each render.
 */
const columnsFor = (
  {dateDimension}: BrandQuery,
  word: string | undefined,
): readonly TableColumn<BrandCostRow>[] => {
  // An unknown period gives an empty label, and the headings are then just 消耗 and 环比.
  const period = brandPeriods.find(({value}) => value === dateDimension)?.briefLabel ?? '';
  return [
    {
      key: 'name',
      title: '名称',
      width: 140,
      style: nameCell,
      // The name may be missing in a row; NameText gets an empty string then.
      render: (name: string | null | undefined) => <NameText name={name ?? ''} title="名称" word={word} />,
    },
    sortable(money([`${period}消耗`, 90], 'periodCost')),
    sortable(ratio([`${period}环比`, 90], 'periodCostQoq')),
  ];
};

type BrandCostsProps = {query: BrandDetailQuery; sortedSearch: SortedSearchState};

/**
 * SearchedTable gets the state of the request directly, so no CardState is needed around it.
 * Without an answer or a list the table gets no rows.
 */
function BrandCosts({query, sortedSearch}: BrandCostsProps) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getBrandPerformanceDetail, query);
  return (
    <SearchedTable
      {...state}
      isWhole
      sortedSearch={sortedSearch}
      placeholder="请输入名称"
      rows={sortRows(data?.detailVOList ?? [], sortedSearch.sort)}
      columns={columnsFor(query, sortedSearch.searchName)}
    />
  );
}

export type BrandPerformanceSheetProps = {
  query: BrandQuery;
  visible: boolean;
  onClose: () => void;
  place: Place;
};

/** The costs of brand advertising by agent or customer, which can be searched and sorted. */
export function BrandPerformanceSheet({query, visible, onClose, place}: BrandPerformanceSheetProps) {
  // Opens on agents. The dimension is part of the query, so changing the tab changes the request.
  const [dimension, setDimension] = useState<number>(CostDimension.agent);
  // Kept here rather than in BrandCosts, and not tied to the tab, so the word and the sort stay
  // when the user changes between agents and customers.
  const sortedSearch = useSortedSearch();
  // The request uses this settled name, whereas the columns use the word in the search state
  // itself.
  const name = useSettledName(sortedSearch);
  return (
    <TableSheet visible={visible} onClose={onClose} title="明细">
      <View style={{paddingVertical: 12}}>
        <TabBar data={agentThenCustomer} value={dimension} onChange={setDimension} place={place} />
      </View>
      <BrandCosts query={{...query, dimension, ...name}} sortedSearch={sortedSearch} />
    </TableSheet>
  );
}
