import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import type {PeriodQuery, ProductPerformance} from '../../api/consumption';
import {type CardStateProps, RetryLine} from '../../components/card/CardState';
import {formatMoney} from '../../components/card/figures';
import {RatioText} from '../../components/card/RatioText';
import type {Place} from '../../events';
import {ProductCategories} from './ProductCategories';

export type ProductCostSummaryProps = {
  query: PeriodQuery;
  total: ProductPerformance | undefined;
  state: Pick<CardStateProps, 'hasFailed' | 'reload'>;
  card: Place;
};

/** The sum of the costs and yesterday's; a press shows what they consist of. */
export function ProductCostSummary({query, total, state, card}: ProductCostSummaryProps) {
  const looks = useTheme(summaryLooks);
  const [isOpen, setOpen] = useState(false);
  const sum = formatMoney(total?.totalPerformanceCost);
  const yesterday = formatMoney(total?.yesterdayPerformanceCost);
  const label = (icon: IconName, text: string) => (
    <View style={looks.line}>
      <Icon name={icon} size={12} color={looks.label.color} />
      <Text style={looks.label}>{text}</Text>
    </View>
  );
  return (
    <View style={looks.box}>
      <View style={looks.figures}>
        <View style={looks.sum}>
          <Text style={looks.label}>总消耗</Text>
          <View style={looks.line}>
            <Text style={looks.amount}>{sum.value}</Text>
            <Text style={looks.unit}>{sum.unit}</Text>
          </View>
        </View>
        <View style={looks.yesterday}>
          <View style={looks.pair}>
            {label('time', '昨日消耗')}
            <Text style={looks.unit}>{yesterday.value + yesterday.unit}</Text>
          </View>
          <View style={looks.pair}>
            {label('up-down-select', '昨日环比')}
            <RatioText value={total?.yesterdayPerformanceCostQoq} />
          </View>
        </View>
      </View>
      <RetryLine {...state} />
      {isOpen && <ProductCategories query={query} card={card} />}
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        hitSlop={8}
        style={looks.fold}
        onPress={() => setOpen(!isOpen)}
      >
        <Text style={[looks.label, isOpen && looks.brand]}>{isOpen ? '收起详细指标' : '查看详细指标'}</Text>
        <Icon
          name={isOpen ? 'up' : 'down'}
          size={12}
          color={isOpen ? looks.brand.color : looks.label.color}
        />
      </Pressable>
    </View>
  );
}

const summaryLooks = (theme: Theme) => {
  const small = {fontSize: 12, lineHeight: 18};
  return StyleSheet.create({
    box: {padding: 12, gap: 8, borderRadius: theme.border_radius_sm, backgroundColor: theme.background},
    figures: {flexDirection: 'row', gap: 12},
    sum: {flex: 1, gap: 2},
    yesterday: {flex: 1, justifyContent: 'center', gap: 6},
    pair: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    line: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
    label: {...small, color: theme.grey_10},
    brand: {color: theme.color_brand_primary},
    amount: {fontSize: 24, lineHeight: 32, fontWeight: 'bold', color: theme.grey_11},
    unit: {...small, color: theme.grey_11},
    fold: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4},
  });
};
