import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';
import type {PeriodQuery, ProductPerformance} from '../../api/consumption';
import {type CardStateProps, RetryLine} from '../../components/card/CardState';
import {CostSummary} from '../../components/card/CostSummary';
import {MoneyText} from '../../components/card/MoneyText';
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
  const [group, setGroup] = useState(1);
  return (
    <CostSummary
      total={total?.totalPerformanceCost}
      figures={[
        {
          title: '昨日消耗',
          icon: 'time',
          content: <MoneyText value={total?.yesterdayPerformanceCost} />,
        },
        {
          title: '昨日环比',
          icon: 'up-down-select',
          content: <RatioText value={total?.yesterdayPerformanceCostQoq} />,
        },
      ]}
    >
      <RetryLine {...state} />
      {isOpen && <ProductCategories query={query} group={group} onGroup={setGroup} card={card} />}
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
    </CostSummary>
  );
}

const summaryLooks = (theme: Theme) =>
  StyleSheet.create({
    label: {fontSize: 12, lineHeight: 18, color: theme.grey_10},
    brand: {color: theme.color_brand_primary},
    fold: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4},
  });
