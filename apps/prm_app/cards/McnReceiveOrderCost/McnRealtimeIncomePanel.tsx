import {useState} from 'react';
import {channelMetricsApi} from '../../api';
import {DetailButton} from '../../components/card/DetailButton';
import {RatioText} from '../../components/card/RatioText';
import {RefreshClock} from '../../components/card/RefreshClock';
import {useCardRequest} from '../../components/card/useCardRequest';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {IncomePanel} from './IncomePanel';

/** Today's orders so far. They load again only when the user asks. */
export function McnRealtimeIncomePanel({departmentList}: ChannelCardProps) {
  const [firstShown] = useState(() => new Date());
  const {data, time, ...state} = useCardRequest(
    channelMetricsApi.getMcnOrderRealtime,
    formatDeptRequestParams(departmentList),
  );
  return (
    <IncomePanel
      state={state}
      title="实时收入GMV"
      head={
        <>
          <RefreshClock time={time ?? firstShown} onRefresh={state.reload} />
          <DetailButton routeName="MCNRealtimeIncomeDetail" params={{dept: departmentList.at(-1)}} />
        </>
      }
      amount={data?.totalAmount}
      compared={[['环比昨日此时', <RatioText key="ratio" value={data?.totalAmountQoq} />]]}
      chartTitle="今日分时趋势图"
      courseName="实时收入GMV"
      course={
        data &&
        new Map(data.hourPerformanceVOList?.map(({hour, performanceCost}) => [hour, performanceCost ?? 0]))
      }
    />
  );
}
