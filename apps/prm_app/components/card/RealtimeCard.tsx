import {writeDate} from '@library/shared/dates';
import {type ReactNode, useState} from 'react';
import type {Endpoint, Scope} from '../../api';
import {type DeptPath, formatDeptRequestParams} from '../home/departments';
import type {CardStateProps} from './CardState';
import {DetailButton} from './DetailButton';
import {HomeCardFrame, type HomeCardFrameProps} from './HomeCardFrame';
import {RefreshClock} from './RefreshClock';
import {useCardRequest} from './useCardRequest';

export type RealtimeAnswer<Data> = Omit<CardStateProps, 'children'> & {
  data: Data | undefined;
  /** Says up to which time today is compared with yesterday. */
  note: string;
};

export type RealtimeCardProps<Data> = Pick<HomeCardFrameProps, 'name' | 'code' | 'tips'> & {
  departmentList: DeptPath;
  api: Endpoint<Scope, Data>;
  detailPage: 'CorribGmvDetail' | 'TodayPerformanceDetail';
  children: (answer: RealtimeAnswer<Data>) => ReactNode;
};

/** Today's figures so far. They stay, with the time of their load, until the user refreshes them. */
export function RealtimeCard<Data>({
  departmentList,
  api,
  detailPage,
  children,
  ...frame
}: RealtimeCardProps<Data>) {
  const {time, ...answer} = useCardRequest(api, formatDeptRequestParams(departmentList));
  const [firstShown] = useState(() => new Date());
  const shownTime = time ?? firstShown;
  return (
    <HomeCardFrame
      {...frame}
      extra={
        <>
          <RefreshClock time={shownTime} onRefresh={answer.reload} />
          <DetailButton routeName={detailPage} params={{dept: departmentList.at(-1)}} />
        </>
      }
    >
      {children({...answer, note: `环比数据统计截至${writeDate(shownTime, 'HH')}点整`})}
    </HomeCardFrame>
  );
}
