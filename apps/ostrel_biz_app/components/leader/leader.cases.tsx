import {Sparkline} from '@library/shared/charts';
import {useState} from 'react';
import {colors, View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {BizWeek, type DayRange} from '../../store/bizWeek';
import {BizWeekPicker} from '../period/BizWeekPicker';
import {LeaderTable} from './LeaderTable';
import {PerformanceProgressItem} from './PerformanceProgressItem';

const departments = [
  {name: '行业一部', amount: 52_500_000, ratio: 25, managerId: 1000021, managerName: '林青'},
  {name: '行业二部', amount: 11_200_000, ratio: -3.5},
  {name: '生态业务', amount: 800, ratio: 999_999_999_900, managerName: '一个名字很长很长的负责人'},
];
const pace = {perf_cost: 63_700_000, target_cost: 150_000_000, time_progress: 45.16};

export const states = () => (
  <View style={{gap: 12, padding: 12, backgroundColor: colors.white}}>
    <LeaderTable rows={departments} nameTitle="部门" amountTitle="业绩消耗" last="manager" />
    <PerformanceProgressItem
      name="中国销售"
      data={{...pace, cost_progress: 42.47, time_progress_diff: -2.69}}
    />
    <PerformanceProgressItem name="行业一部" data={{...pace, cost_progress: 60, time_progress_diff: 14.84}} />
    <PerformanceProgressItem name="行业二部" data={{perf_cost: 11_200_000, target_cost: 0}} />
    <Sparkline values={[3, 5, 4, 8, 2]} width={41} height={17} color="#3865E9" fill={['#6487FC', 0.5]} />
  </View>
);

const week = new BizWeek({startOfWeek: 15});

export const chooseWeeks = ({log}: CaseProps) => {
  const [range, setRange] = useState<DayRange>();
  const choose = (next: DayRange) => {
    log('onDateChange', next);
    setRange(next);
  };
  return <BizWeekPicker bizWeekIns={week} value={range} onDateChange={choose} />;
};
