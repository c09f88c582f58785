import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, type TableColumn, View} from 'vantel';
import {
  searchApi,
  type SearchDetailQuery,
  SearchDimension,
  type SearchRow,
  SearchType,
} from '../../api/search';
import {CostTable} from '../../components/detail/CostTable';
import {figureColumns} from '../../components/tables/columns';
import {NameText} from '../../components/card/NameText';
import {useCardRequest} from '../../components/card/useCardRequest';

type Columns = readonly TableColumn<SearchRow>[];

const {group, agent, customer} = SearchDimension;

const columns = figureColumns<SearchRow>();
const overview: Columns = [
  columns.moneyOverRatio(['搜索消耗/环比', 90], 'performanceCost', 'performanceCostQoq'),
  columns.moneyOverRatio(['昨日消耗/环比', 90], 'yesPerformanceCost', 'yesPerformanceCostQoq'),
];
const analysis: Columns = [
  columns.moneyOverRatio(['AD搜索消耗/环比', 130], 'adSearchCost', 'adSearchCostQoq'),
  columns.moneyOverRatio(['AD搜索昨日消耗/环比', 130], 'adYesSearchCost', 'adYesSearchCostQoq'),
  columns.moneyOverRatio(['Merrin搜索消耗/环比', 130], 'eshopSearchCost', 'eshopSearchCostQoq'),
  columns.moneyOverRatio(['Merrin搜索昨日消耗/环比', 130], 'eshopYesSearchCost', 'eshopYesSearchCostQoq'),
  columns.ratio(['搜索2.0渗透率', 90], 'ad2SearchCostRate'),
];

/** Whom a row leads to: a customer to his agents, an agent to his customers, a group to its agents. */
const below: Readonly<Record<number, (id: SearchRow['id']) => Partial<SearchDetailQuery>>> = {
  [customer]: advCompanyId => ({advCompanyId, dimension: agent}),
  [agent]: agentCompanyId => ({agentCompanyId, dimension: customer}),
  [group]: agentGroupCode => ({agentGroupCode, dimension: agent}),
};

const nameColumn = (onOpen?: (row: SearchRow) => void): Columns[number] => ({
  key: 'name',
  title: '名称',
  width: 143,
  render: (_value, row) => (
    <View style={styles.name}>
      <View style={styles.text}>
        <NameText name={row.name} title="名称" />
      </View>
      {onOpen && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${row.name}明细`}
          hitSlop={10}
          onPress={() => onOpen(row)}
        >
          <Icon name="unordered-list" size={14} color={colors.primary_6} />
        </Pressable>
      )}
    </View>
  ),
});

type TableOf = {tab: number; query: SearchDetailQuery};

function Rows({tab, query, onOpen}: TableOf & {onOpen?: (row: SearchRow) => void}) {
  const isOverview = tab === SearchType.all;
  const {
    data,
    time: _time,
    ...state
  } = useCardRequest(
    isOverview ? searchApi.getSearchPerformanceDetail : searchApi.getSearchAnalyseDetail,
    query,
  );
  return (
    <CostTable
      {...state}
      columns={[nameColumn(onOpen), ...(isOverview ? overview : analysis)]}
      rows={data?.detailVOList}
    />
  );
}

/** The costs of each department, agent, customer …; some rows open those on their other side. */
export function SearchDetailTable({tab, query}: TableOf) {
  const [opened, setOpened] = useState<{name: string; query: SearchDetailQuery}>();
  const [isOpen, setOpen] = useState(false);
  const leadOn = below[query.dimension];
  const open = ({id, name}: SearchRow) => {
    setOpened({name, query: {...query, ...leadOn?.(id)}});
    setOpen(true);
  };
  return (
    <>
      <Rows tab={tab} query={query} onOpen={leadOn && open} />
      <BottomSheet
        visible={isOpen}
        height={600}
        title={opened && <NameText name={opened.name} title="名称" />}
        onClose={() => setOpen(false)}
      >
        {opened && <Rows tab={tab} query={opened.query} />}
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  name: {flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {flexShrink: 1},
});
