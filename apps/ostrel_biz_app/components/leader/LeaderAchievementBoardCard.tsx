import {LoadState, Skeleton} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {ActionSheet, Text, type Theme, useTheme, View} from 'vantel';
import {bizAnalysisApi} from '../../api/operations';
import type {DeptPerformanceAnswer} from '../../api/performance';
import {withoutNulls} from '../../home/withoutNulls';
import {type Dimension, DimensionSwitch, formatDeptName} from '../../kit';
import type {BizState} from '../../store';
import {isEcology} from '../../store/businessLines';
import {dateTypeOptions} from '../AchievementBoard/prediction';
import {type PerformanceOf, usePerformance} from '../AchievementBoard/useAchievement';
import {CardFrame} from '../CardFrame';
import type {BizCardProps} from '../withContext';
import {DropdownCaretIcon, PerformanceBadgeIcon} from './icons';
import {LeaderTable} from './LeaderTable';
import {PerformanceProgressItem} from './PerformanceProgressItem';
import {PerformanceTrend} from './PerformanceTrend';
import {
  ACHEIEVEMENT_BOARD_TRENDING_SHENGTAI_TYPE,
  ACHEIEVEMENT_BOARD_TRENDING_TYPE,
  ACHEIEVEMENT_BOARD_TRENDING_TYPE_ENUM,
} from './tables';

type DateType = (typeof dateTypeOptions)[number]['value'];

function PeriodChoice({value, onChange}: {value: DateType; onChange: (value: DateType) => void}) {
  const looks = useTheme(cardLooks);
  const choose = () =>
    ActionSheet.show({
      options: dateTypeOptions.map(({label}) => ({text: label})),
      cancelText: '取消',
      onChange: (_text, at) => onChange(dateTypeOptions[at]?.value ?? value),
    });
  return (
    <Pressable accessibilityRole="button" hitSlop={10} style={looks.choice} onPress={choose}>
      <Text style={looks.period}>{dateTypeOptions[value].label}</Text>
      <DropdownCaretIcon />
    </Pressable>
  );
}

const singleHelp = '自助为包含Corrib消耗取的现金消耗；渠道整体、渠道单计为不包含Corrib仅广告部分的业绩消耗';
const nothing: DeptPerformanceAnswer = {};

/** The performance of each department with its leader, and the progress of all towards their target. */
function PerformanceTable(performance: PerformanceOf) {
  const looks = useTheme(cardLooks);
  const scope = useSelector(({DepartmentPicker}: BizState) => DepartmentPicker.departmentText);
  const isOfEcology = isEcology(performance.contextVal.businessLines);
  const {isLoading, data, state} = usePerformance<DeptPerformanceAnswer>(performance, {
    api: bizAnalysisApi.getDeptPerformance,
    defaultData: nothing,
    handleResponse: withoutNulls,
  });
  const {items = [], progress} = data;
  if (isLoading) return <Skeleton height={152} blocks={tableBlocks} />;
  return (
    <LoadState {...state} isSmall isEmpty={items.length === 0 && !progress}>
      <LeaderTable
        rows={items.map(({name, perf_cost, chain_ratio, year_ratio, ...row}) => ({
          ...row,
          name: formatDeptName(name),
          amount: perf_cost,
          ratio: chain_ratio,
          yearRatio: year_ratio,
        }))}
        nameTitle={isOfEcology ? '维度' : '部门'}
        nameHelp={isOfEcology ? singleHelp : undefined}
        amountTitle="业绩消耗"
        last={isOfEcology ? 'yearRatio' : 'manager'}
      />
      {progress && (
        <View style={looks.progress}>
          <PerformanceProgressItem name={formatDeptName(scope)} data={progress} />
        </View>
      )}
    </LoadState>
  );
}
const tableBlocks = [{height: 32}, {top: 44, height: 28}, {top: 84, height: 60}] as const;

/** The performance of the departments below a leader, in this month or the two months to which it belongs. */
export function LeaderAchievementBoardCard({contextLoading, contextVal, style}: BizCardProps) {
  const looks = useTheme(cardLooks);
  const [dateType, setDateType] = useState<DateType>(0);
  const [view, setView] = useState<1 | 2>(ACHEIEVEMENT_BOARD_TRENDING_TYPE_ENUM.DEPARTMENT);
  const dimensions: readonly Dimension<1 | 2>[] = isEcology(contextVal.businessLines)
    ? ACHEIEVEMENT_BOARD_TRENDING_SHENGTAI_TYPE
    : ACHEIEVEMENT_BOARD_TRENDING_TYPE;
  const shown = {contextLoading, contextVal, isDouble: dateType === 1};
  return (
    <CardFrame
      title="业绩看板"
      icon={<PerformanceBadgeIcon />}
      right={<PeriodChoice value={dateType} onChange={setDateType} />}
      style={style}
    >
      <DimensionSwitch value={view} dimensions={dimensions} style={looks.views} onValueChange={setView} />
      {view === ACHEIEVEMENT_BOARD_TRENDING_TYPE_ENUM.TRENDING ? (
        <PerformanceTrend {...shown} />
      ) : (
        <PerformanceTable {...shown} />
      )}
    </CardFrame>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    choice: {flexDirection: 'row', alignItems: 'center', gap: 2},
    period: {fontSize: 13, color: theme.grey_10},
    views: {marginBottom: 10},
    progress: {marginTop: 10},
  });
