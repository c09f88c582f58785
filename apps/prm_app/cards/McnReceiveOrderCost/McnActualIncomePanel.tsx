/*
 * Loads the settled income of the chosen dates and hands it to `IncomePanel`, together with its
 * changes against the period before and against last year. A single request brings the total, the
 * four compared figures and the course by day.
 */
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {briefLabel, channelMetricsApi, type DateRangeValue, formatDateRangeParams} from '../../api';
import {DetailButton} from '../../components/card/DetailButton';
import {MoneyText} from '../../components/card/MoneyText';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {byDay} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {IncomePanel} from './IncomePanel';

export type McnActualIncomePanelProps = ChannelCardProps & {dateRangeValue: DateRangeValue};

/** The settled income of a period, compared with the period before and with last year. */
export function McnActualIncomePanel({departmentList, dateRangeValue}: McnActualIncomePanelProps) {
  // Used three times: for the request, for the labels and for the page of details, which thereby
  // opens with the same dates.
  const range = formatDateRangeParams(dateRangeValue);
  const {data, ...state} = useCardRequest(channelMetricsApi.getMcnOrderReceive, {
    ...formatDeptRequestParams(departmentList),
    ...range,
  });
  // A short name for the period, put before '环比' so that the label says which period is compared.
  const period = briefLabel(range);
  // The order of `compared` is the order on the screen, two in a row: the two ratios come first,
  // and below each its difference in money. `course` stays undefined until the answer is there.
  return (
    <IncomePanel
      state={state}
      title="结算金额"
      head={
        <View style={styles.atEnd}>
          <DetailButton
            routeName="MCNReceiveOrderCostDetail"
            params={{dept: departmentList.at(-1), dateRangeValue: range}}
          />
        </View>
      }
      amount={data?.receiveOrderVO?.totalCost}
      compared={[
        [`${period}环比`, <RatioText key="ratio" value={data?.orderRealAmountQoq} />],
        ['年同比', <RatioText key="year" value={data?.orderRealAmountYoy} />],
        [`${period}环比差值`, <MoneyText key="difference" isColored value={data?.orderRealAmountDiff} />],
        ['年同比差值', <MoneyText key="yearDifference" isColored value={data?.orderRealAmountYearDiff} />],
      ]}
      chartTitle="波动趋势"
      courseName="结算GMV"
      course={data && byDay(data.receiveOrderVO?.realIncomeVOList, 'amount')}
    />
  );
}

/**
 * Pushes the button to the right end, as `head` stands in a row with the title.
 */
const styles = StyleSheet.create({atEnd: {marginLeft: 'auto'}});
