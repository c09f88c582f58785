import {movePoint, plainText} from '@library/shared/format';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Placeholder, Text, View} from 'vantel';
import {Card} from '../components/Card';
import {OPPORTUNITY_TYPE} from '../enums';
import {getDateRangeStr} from '@library/shared/dates';
import {BudgetInfoDrawer} from './BudgetInfoDrawer';
import {type BudgetCycle, type BudgetRow, BudgetTypeEnum, convertBudgetListToChunks} from './model';
import {adTypeLabel, splitLabel} from './names';
import {sumsOf} from './split';

export type BudgetInfoProps = {budgetList?: readonly BudgetRow[]; opportunityType?: string};

/** Shows a stored budget, whose amounts are in yuan. */
export function BudgetInfo({budgetList = [], opportunityType = ''}: BudgetInfoProps) {
  const cycles = convertBudgetListToChunks(budgetList);
  return (
    <Card title="投放信息">
      {cycles.length === 0 && (
        <Placeholder title="暂无数据" customerStyle={{imageStyle: styles.picture}} style={styles.empty} />
      )}
      {cycles.map(cycle => (
        <Cycle key={cycle.id} cycle={cycle} opportunityType={opportunityType} />
      ))}
    </Card>
  );
}

const inWan = (yuan: number) => movePoint(yuan, -4);

function Cycle({cycle, opportunityType}: {cycle: BudgetCycle; opportunityType: string}) {
  const {budgetList, budgetType, budgetAdType, timeRange} = cycle;
  const [isOpen, setOpen] = useState(false);
  const {sum, gmvSum, trafficSum} = sumsOf(budgetList);
  const isGmvSplit = opportunityType === OPPORTUNITY_TYPE.GMV_TRAFFIC;
  const [start, end] = timeRange;
  const items = [
    {label: '拆分类型', value: splitLabel(budgetType) || '--'},
    {label: '投放预算(万元)', value: sum ? plainText(inWan(sum)) : '--'},
    isGmvSplit && gmvSum > 0 && {label: 'GMV金额(万元)', value: plainText(inWan(gmvSum))},
    isGmvSplit && trafficSum > 0 && {label: '流量金额(万元)', value: plainText(inWan(trafficSum))},
    opportunityType === OPPORTUNITY_TYPE.EBE && {label: '广告类型', value: adTypeLabel(budgetAdType)},
  ];
  return (
    <View style={styles.cycle}>
      <View style={styles.head}>
        <Text style={styles.label}>投放时间</Text>
        <Text style={styles.period}>{start && end ? getDateRangeStr([start, end]) : '-'}</Text>
        {budgetType !== BudgetTypeEnum.summary && (
          <Pressable accessibilityRole="button" hitSlop={8} style={styles.more} onPress={() => setOpen(true)}>
            <Text style={styles.label}>详情</Text>
            <Icon name="right" size={12} color={colors.grey_9} />
          </Pressable>
        )}
      </View>
      <View style={styles.items}>
        {items.map(
          item =>
            item && (
              <View key={item.label} style={styles.item}>
                <Text style={styles.label}>{item.label}</Text>
                <Text style={styles.value}>{item.value}</Text>
              </View>
            ),
        )}
      </View>
      <BudgetInfoDrawer
        visible={isOpen}
        setVisible={setOpen}
        budgetList={budgetList}
        sum={inWan(sum)}
        isSplit={isGmvSplit && budgetType === BudgetTypeEnum.month}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {flex: undefined, paddingVertical: 16},
  picture: {width: 120, height: 72},
  cycle: {gap: 10, paddingVertical: 8},
  head: {flexDirection: 'row', alignItems: 'center', gap: 8},
  label: {...fonts.h7, color: colors.grey_9},
  period: {flex: 1, ...fonts.h5, color: colors.grey_11},
  more: {flexDirection: 'row', alignItems: 'center', gap: 2},
  items: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 10},
  // Wide enough to keep large amounts on one line.
  item: {minWidth: '33%', gap: 2, paddingRight: 8},
  value: {...fonts.h5, color: colors.grey_11},
});
