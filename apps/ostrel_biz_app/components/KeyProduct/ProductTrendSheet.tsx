import {useStayTimer} from '@library/shared/analytics';
import {TrendChart, type TrendData} from '@library/shared/charts/TrendChart';
import type {Requested} from '@library/shared/data';
import {BottomSheet, LoadState} from '@library/shared/ui';
import {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {SendProductIndexDetail} from '../../api/performance';
import {formatMoneyForOverall} from '../../kit';
import type {DateDimension} from '../period/periods';
import {collectSendProductTrendExposure} from './events';

const none: NonNullable<SendProductIndexDetail['data_trend']> = [];

export type ProductTrendSheetProps = {
  visible: boolean;
  name: string;
  request: Requested<SendProductIndexDetail | null>;
  dimension: DateDimension;
  onClose: () => void;
};

/** The small chart of a product, large enough to be read. */
export function ProductTrendSheet({visible, name, request, dimension, onClose}: ProductTrendSheetProps) {
  const looks = useTheme(sheetLooks);
  const {data, state} = request;
  const trend = data?.data_trend ?? none;
  useStayTimer({active: visible, onStay: collectSendProductTrendExposure});
  const dataSource = useMemo<TrendData>(
    () => ({legend_list: [{key: 'cost', name: '消耗'}], trend: {cost: trend}}),
    [trend],
  );
  return (
    <BottomSheet visible={visible} title="指标趋势" onClose={onClose}>
      <View style={looks.content}>
        <Text style={looks.name}>{name}</Text>
        <LoadState {...state} isSmall isEmpty={trend.length === 0}>
          <TrendChart
            dataSource={dataSource}
            analysisDimension={dimension}
            valueFormatter={formatMoneyForOverall}
            height={220}
          />
        </LoadState>
      </View>
    </BottomSheet>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    content: {gap: 12, padding: theme.padding_lg},
    name: {
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
  });
