import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {
  type AdTaskType,
  adTaskTypes,
  agentThenCustomer,
  belowName,
  channelMetricsApi,
  type NativeAdFilters,
  type NativeAdRow,
  readNativeAdFilters,
  type SelfOp,
  selfOperations,
} from '../../api';
import {FilterPicker} from '../../components/card/CostFilters';
import {lightBox} from '../../components/card/lightBox';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';
import type {Place} from '../../events';

const {money, ratio} = figureColumns<NativeAdRow>();
const costs = [
  money(['原生消耗', 80], 'nativeCost'),
  ratio(['原生消耗渗透', 80], 'nativeCostRate'),
  money(['原生软广消耗', 80], 'nativeSoftCost'),
  ratio(['原生软广消耗渗透', 110], 'nativeSoftCostRate'),
];

/** "全部" alone would be unclear beside the switch for 自运营. */
const taskTypes = adTaskTypes.map(({value, label}) => ({value, label: value === 0 ? '全部广告类型' : label}));

type FilterRowProps = {
  filters: NativeAdFilters;
  change: (changes: Partial<NativeAdFilters>) => void;
  place: Place;
};

const FilterRow = ({filters, change, place}: FilterRowProps) => (
  <View style={styles.row}>
    <View style={styles.half}>
      <FilterPicker<SelfOp>
        isPlain
        options={selfOperations}
        value={filters.selfOp}
        onChange={selfOp => change({selfOp})}
        name="自运营筛选"
        filter="selfOp"
        place={place}
      />
    </View>
    <View style={styles.half}>
      <FilterPicker<AdTaskType>
        isPlain
        options={taskTypes}
        value={filters.taskType}
        onChange={taskType => change({taskType})}
        name="广告类型筛选"
        filter="taskType"
        place={place}
      />
    </View>
  </View>
);

/** The costs of native ads, by one dimension at a time. */
export const AdvertisingCostDetail = detailPage({
  title: '竞价原生广告详情',
  code: 'advertising_cost_detail',
  listTitle: '明细',
  readFilters: readNativeAdFilters,
  dimensions: () => agentThenCustomer,
  dimensionLook: 'tabs',
  renderFilters: FilterRow,
  rendersSelfOp: true,
  request: channelMetricsApi.getPerformanceOriginDetail,
  rows: ({detailVOList}) => detailVOList?.slice(0, 100),
  nameOf: ({name}) => name,
  nameWidth: ({isDrilled}) => (isDrilled ? 160 : 140),
  columns: () => costs,
  drill: belowName,
});

const styles = StyleSheet.create({
  row: {flexDirection: 'row', padding: 4, ...lightBox},
  half: {flex: 1, alignItems: 'center'},
});
