/*
 * Shows the order income of a chosen period, as a total and a line for each class of orders. The
 * outer panel reads and stores the period, and the inner `Income` makes the request, so it only
 * mounts once the period is known.
 */
import {useStoredValues} from '@library/shared/data';
import {ModeSwitch} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type DateDimension, optionOr, periods} from '../../api';
import {CardState} from '../../components/card/CardState';
import {FigureRow} from '../../components/card/FigureRow';
import {formatMoney} from '../../components/card/figures';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {channelEvents, type Place} from '../../events';

type OfPeriod = {dateDimension: DateDimension};
/**
 * Used both for the first visit and as the fallback for a stored period that isn't on offer.
 */
const defaults: OfPeriod = {dateDimension: 'THIS_MONTH'};

/**
 * A component of its own because its request needs the period, which the panel only has after its
 * early return, where no hook may follow.
 */
function Income({departmentList, dateDimension}: ChannelCardProps & OfPeriod) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getMcnOrderIncome, {
    ...formatDeptRequestParams(departmentList),
    dateDimension,
  });
  // Undefined means there is no answer yet, and an empty list means an answer without classes. The
  // chart gets to see the difference, while the row of figures is left out in both cases.
  const classes = data && (data.orderIncomeVOList ?? []);
  // Figures and lines follow the order of the answer, and a line takes its colour by its place in
  // it. The name serves as the key of its line, so it has to be unique among the classes.
  return (
    <CardState {...state}>
      {classes && classes.length > 0 && (
        <FigureRow figures={classes.map(({name, totalCost}) => ({title: name, ...formatMoney(totalCost)}))} />
      )}
      <DayChart
        margins={[8, 60, 8, 80]}
        series={classes?.map(({name, dateIncomeVOList}, at) => ({
          key: name,
          name,
          color: LESS_COLOR_LIST[at],
          values: byDay(dateIncomeVOList, 'amount'),
        }))}
      />
    </CardState>
  );
}

/** The orders of a period, by their class. */
export function McnOrderIncomePanel({departmentList, place}: ChannelCardProps & {place: Place}) {
  const {values, change} = useStoredValues('prm_app_MCN_ORDER_INCOME', defaults);
  // Renders nothing until the store has been read, or the default month would be asked for first
  // and then the stored one.
  if (!values) return null;
  const dateDimension = optionOr<DateDimension>(periods, values.dateDimension, defaults.dateDimension);
  return (
    <View style={styles.panel}>
      <ModeSwitch<DateDimension>
        data={periods}
        value={dateDimension}
        onChange={(chosen, _at, {label}) => {
          // The click is reported without waiting for the period to be stored.
          void change({dateDimension: chosen});
          channelEvents.reportClick(place, 'date', label);
        }}
      />
      <Income departmentList={departmentList} dateDimension={dateDimension} />
    </View>
  );
}

const styles = StyleSheet.create({panel: {gap: 12, marginTop: 8}});
