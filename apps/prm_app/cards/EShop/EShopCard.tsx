import {useStoredValues} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {channelApi, type EShopPerformance} from '../../api/endpoints';
import {type CostFilters, readCostFilters} from '../../api/options';
import {CardState} from '../../components/card/CardState';
import {PeriodPicker, SelfOpSwitch} from '../../components/card/CostFilters';
import {DetailButton} from '../../components/card/DetailButton';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

const place = {cardName: 'Merrin分体裁', cardCode: 'eshop'};
const tips = [
  {list: ['数据源：代理商自运营业绩消耗表，不含扣罚', '时间筛选：默认近7天，支持展示近30天和90天']},
];
const defaults: CostFilters = {dateDimension: 'LAST_7_DAYS', selfOp: 0};

/** A line for each genre that has a name. A colour belongs to a place in the list. */
export const genreTrends = ({list}: EShopPerformance): DaySeries[] =>
  (list ?? []).flatMap(({name, performanceList}, at) =>
    name
      ? {
          key: name,
          name,
          color: LESS_COLOR_LIST[at],
          values: byDay(performanceList, 'performanceCost'),
        }
      : [],
  );

function GenreChart({departmentList, filters}: ChannelCardProps & {filters: CostFilters}) {
  const {data, ...state} = useCardRequest(channelApi.getEShopPerformance, {
    ...formatDeptRequestParams(departmentList),
    ...filters,
  });
  return (
    <CardState {...state}>
      <DayChart series={data && genreTrends(data)} height={250} />
    </CardState>
  );
}

/** What the customers' advertising in Merrin costs day by day, by genre. */
export function EShopCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_ESHOP', defaults);
  const filters = values && readCostFilters(values, defaults);
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      tips={tips}
      extra={
        filters && (
          <>
            <PeriodPicker
              value={filters.dateDimension}
              onChange={dateDimension => change({dateDimension})}
              place={place}
            />
            <DetailButton routeName="EShopDetail" params={{dept: departmentList.at(-1), ...filters}} />
          </>
        )
      }
    >
      {filters && (
        <View style={styles.body}>
          <SelfOpSwitch value={filters.selfOp} onChange={selfOp => change({selfOp})} place={place} />
          <GenreChart departmentList={departmentList} filters={filters} />
        </View>
      )}
    </HomeCardFrame>
  );
}

const styles = StyleSheet.create({body: {gap: 12}});
