import {TrendChart, type TrendTooltipData} from '@library/shared/charts/TrendChart';
import {writeDate} from '@library/shared/dates';
import {addExactly} from '@library/shared/format';
import {LoadState} from '@library/shared/ui';
import {useCallback} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useDispatch, useSelector} from 'react-redux';
import {ActionSheet, colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {
  checkSignType,
  formatMoneyForAllFixed2,
  formatPercentForFixed2WithSign,
  getColorStyle,
  NOTHING_BEFORE,
} from '../../kit';
import type {BizState} from '../../store';
import type {ContextProps} from '../../store/context';
import {type CostTrendType, dataBoardActions, ECostTrendType} from '../../store/dataBoard';
import {writeHours} from '../ConsumeBoard/TrendChartTooltip';
import {REAL_COST_DATA_TYPE} from '../ConsumeBoard/trendTypes';
import {useRealtimeTrend} from '../ConsumeBoard/useRealtimeTrend';

/** The difference between an hour of today and that of yesterday, without a sign: a colour tells more from less. */
export function writeDifference(today: number, yesterday: number): string {
  const size = Math.abs(addExactly(today, -yesterday));
  const ratio =
    yesterday === 0 && size > 0
      ? NOTHING_BEFORE
      : formatPercentForFixed2WithSign(yesterday === 0 ? 0 : (size / Math.abs(yesterday)) * 100);
  return `${ratio} ${formatMoneyForAllFixed2(size)}`;
}

/** Adds the whole hour as title, and the difference between the two days. */
export function describeHour(data: TrendTooltipData, type: CostTrendType): TrendTooltipData {
  const title = writeHours(writeDate(data.title, 'HH'), type);
  const valueOf = (wanted: string) => data.items.find(({key}) => key === wanted)?.data?.data;
  const [today, yesterday, first] = [valueOf('today'), valueOf('yesterday'), data.items[0]];
  // The difference between two shares isn't an amount.
  const isComparable = typeof today === 'number' && typeof yesterday === 'number';
  if (!isComparable || !first || type === ECostTrendType.ratio) return {...data, title};
  const color = getColorStyle(checkSignType(today - yesterday));
  const difference = {
    ...first,
    key: 'diff-data',
    color: 'transparent',
    name: '消耗差值',
    displayName: '消耗差值',
    displayValue: <Text style={[styles.difference, color]}>{writeDifference(today, yesterday)}</Text>,
  };
  return {...data, title, items: [...data.items, difference]};
}

function TypeSwitch({value}: {value: CostTrendType}) {
  const looks = useTheme(trendLooks);
  const dispatch = useDispatch();
  const choose = () =>
    ActionSheet.show({
      options: REAL_COST_DATA_TYPE.map(({label, ...type}) => ({
        text: label,
        subText: 'helpInfo' in type ? type.helpInfo : undefined,
      })),
      cancelText: '取消',
      onChange(_text, at) {
        const chosen = REAL_COST_DATA_TYPE[at]?.value;
        if (chosen !== undefined && chosen !== value) dispatch(dataBoardActions.updateCostTrendType(chosen));
      },
    });
  return (
    <Pressable accessibilityRole="button" hitSlop={10} style={looks.switch} onPress={choose}>
      <Text style={looks.type}>{REAL_COST_DATA_TYPE[value].label}</Text>
      <Icon name="down-filled" size={10} color={colors.grey_10} />
    </Pressable>
  );
}

/** Today's consumption against yesterday's, by the hour. */
export function HourlyConsumeTrend({hasTypes, ...context}: ContextProps & {hasTypes: boolean}) {
  const chosenType = useSelector(({DataBoard}: BizState) => DataBoard.costTrendType);
  const type = hasTypes ? chosenType : ECostTrendType.hour;
  const {trend, state} = useRealtimeTrend(context, type);
  const describe = useCallback((data: TrendTooltipData) => describeHour(data, type), [type]);
  return (
    <View>
      {hasTypes && !state.isLoading && <TypeSwitch value={type} />}
      <LoadState {...state} isSmall isLoading={false}>
        <TrendChart
          dataSource={trend}
          loading={state.isLoading}
          analysisDimension="time"
          valueFormatter={REAL_COST_DATA_TYPE[type].valueFormatter}
          handleTooltipData={describe}
        />
      </LoadState>
    </View>
  );
}

const styles = StyleSheet.create({difference: fonts.h7});

const trendLooks = (theme: Theme) =>
  StyleSheet.create({
    switch: {
      position: 'absolute',
      top: 0,
      right: 0,
      zIndex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
    },
    type: {...fonts.h7, color: theme.grey_10},
  });
