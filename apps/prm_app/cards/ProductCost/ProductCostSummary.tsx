import {FoldButton} from '@library/shared/ui';
import {useState} from 'react';
import {colors} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type PeriodQuery, type ProductPerformance} from '../../api';
import type {CardStateProps} from '../../components/card/CardState';
import {CostSummary} from '../../components/card/CostSummary';
import {MoneyText} from '../../components/card/MoneyText';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import type {Place} from '../../events';
import {ProductCategories} from './ProductCategories';

export type ProductCostSummaryProps = {
  query: PeriodQuery;
  total: ProductPerformance | undefined;
  state: Omit<CardStateProps, 'children'>;
  card: Place;
};

/** The sum of the costs and yesterday's; a press shows their parts. */
export function ProductCostSummary({query, total, state, card}: ProductCostSummaryProps) {
  const parts = useCardRequest(channelMetricsApi.getProductPerformanceCategory, query);
  const [isOpen, setOpen] = useState(false);
  const [group, setGroup] = useState(1);
  return (
    <CostSummary
      state={state}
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
      {isOpen && (
        <ProductCategories
          parts={parts}
          period={query.dateDimension}
          group={group}
          onGroup={setGroup}
          card={card}
        />
      )}
      <FoldButton
        isOpen={isOpen}
        text={isOpen ? '收起详细指标' : '查看详细指标'}
        color={isOpen ? undefined : colors.grey_10}
        onPress={() => setOpen(!isOpen)}
      />
    </CostSummary>
  );
}
