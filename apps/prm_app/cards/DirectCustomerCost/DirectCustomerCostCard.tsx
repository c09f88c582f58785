import {useStoredValues} from '@library/shared/data';
import {ModeSwitch} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {type BusinessLine, directDeptApi, type PeriodQuery} from '../../api/consumption';
import {type DateDimension, optionOr, recentPeriods} from '../../api/options';
import {CardState} from '../../components/card/CardState';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {channelEvents} from '../../events';
import {BusinessLines} from './BusinessLines';

const card = {cardName: '业务渗透比例', cardCode: 'direct_customer_cost'};
const tips = [
  {list: ['数据源：代理商自运营业绩消耗表，不含扣罚', '时间筛选：默认近7天，支持展示近30天和90天']},
];
const defaults: {dateDimension: DateDimension} = {dateDimension: 'LAST_7_DAYS'};

/** A line each, also for two of one name. */
export const penetrationTrends = (lines: readonly BusinessLine[]): DaySeries[] =>
  lines.map(({name, permeabilityList}, at) => ({
    key: String(at),
    name: name ?? '',
    color: colorAt(at),
    values: sharesByDay(permeabilityList, 'costPermeability'),
  }));

function Body({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(directDeptApi.getDirectDeptPerformance, query);
  const lines = data && (data.performanceList ?? []);
  return (
    <CardState {...state}>
      {data?.authPermeability && lines && <BusinessLines lines={lines} />}
      <DayChart series={lines && penetrationTrends(lines)} unit="percent" />
    </CardState>
  );
}

/** How much each line of business contributes to what the customers spend. */
export function DirectCustomerCostCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_DIRECT_CUSTOMER_COST', defaults);
  const dateDimension = optionOr<DateDimension>(recentPeriods, values?.dateDimension, defaults.dateDimension);
  return (
    <HomeCardFrame
      name={card.cardName}
      code={card.cardCode}
      tips={tips}
      extra={
        values && (
          <ModeSwitch<DateDimension>
            data={recentPeriods}
            value={dateDimension}
            style={styles.periods}
            onChange={(chosen, _at, {label}) => {
              void change({dateDimension: chosen});
              channelEvents.reportClick(card, 'date', label);
            }}
          />
        )
      }
    >
      {values && <Body query={{...formatDeptRequestParams(departmentList), dateDimension}} />}
    </HomeCardFrame>
  );
}

const styles = StyleSheet.create({periods: {width: 168}});
