import {useStoredValues} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {channelApi, type GoodsFilters} from '../../api/endpoints';
import {type CampaignType, campaignTypes, optionOr, readCostFilters} from '../../api/options';
import {CardState} from '../../components/card/CardState';
import {PeriodPicker, SelfOpSwitch} from '../../components/card/CostFilters';
import {DetailButton} from '../../components/card/DetailButton';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {TabBar} from '../../components/card/TabBar';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

const place = {cardName: '商品卡', cardCode: 'goods_cost'};
const defaults: GoodsFilters = {dateDimension: 'THIS_MONTH', selfOp: 0, campaignType: 'ADVERTISING'};

function GoodsChart({departmentList, filters}: ChannelCardProps & {filters: GoodsFilters}) {
  const {data, ...state} = useCardRequest(channelApi.getGoodsPerformance, {
    ...formatDeptRequestParams(departmentList),
    ...filters,
  });
  const days = data?.performanceList;
  const isSearch = filters.campaignType === 'SEARCH';
  const series: DaySeries[] = [
    {
      key: 'cost',
      name: '商品卡消耗',
      color: LESS_COLOR_LIST[0],
      values: byDay(days, 'productCardCost'),
      kind: 'bar',
    },
    {
      key: filters.campaignType,
      name: isSearch ? '商品卡客户渗透率' : '客户数量',
      color: LESS_COLOR_LIST[1],
      values: isSearch ? sharesByDay(days, 'productCardCustomerRate') : byDay(days, 'productCardCustomerCnt'),
      isDashed: true,
      isRight: true,
    },
  ];
  return (
    <CardState {...state}>
      <DayChart series={data && series} formatRight={isSearch ? undefined : String} />
    </CardState>
  );
}

/** What goods cards cost day by day, and how many customers use them. */
export function GoodsCostCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_GOODS_COST', defaults);
  const filters = values && {
    ...readCostFilters(values, defaults),
    campaignType: optionOr<CampaignType>(campaignTypes, values.campaignType, defaults.campaignType),
  };
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={
        filters && (
          <>
            <PeriodPicker
              value={filters.dateDimension}
              onChange={dateDimension => change({dateDimension})}
              place={place}
            />
            <DetailButton routeName="GoodsCostDetail" params={{dept: departmentList.at(-1), ...filters}} />
          </>
        )
      }
    >
      {filters && (
        <View style={styles.body}>
          <SelfOpSwitch value={filters.selfOp} onChange={selfOp => change({selfOp})} place={place} />
          <TabBar
            data={campaignTypes}
            value={filters.campaignType}
            onChange={campaignType => change({campaignType})}
            place={place}
          />
          <GoodsChart departmentList={departmentList} filters={filters} />
        </View>
      )}
    </HomeCardFrame>
  );
}

const styles = StyleSheet.create({body: {gap: 12}});
