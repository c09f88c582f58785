import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import {useMemo, useRef, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {SendProductIndexDetail} from '../../api/performance';
import type {BizState} from '../../store';
import type {BizWeek} from '../../store/bizWeek';
import {AnalysisPeriodPicker, writeRange} from '../period/AnalysisPeriodPicker';
import {
  type AnalysisPeriodValue,
  DateDimensionEnum,
  getInitialDateByAnalysisDimension,
} from '../period/periods';
import type {BizCardProps} from '../withContext';
import {
  collectSendProductExposure,
  collectSendProductItemClick,
  collectSendProductSelectTime,
} from './events';
import {KeyProductTile, ProductItemPlaceholder} from './KeyProductTile';
import {getChartDate, type KeyProductItem, pickCommonReqParams, productsOf, splitArr} from './products';
import {ProductTrendSheet} from './ProductTrendSheet';

const IN_A_ROW = 2;

/** This week, until the user chooses. Weeks that he has chosen hold only where they begin on the same day. */
function usePeriod(bizWeekIns: BizWeek) {
  const [chosen, setChosen] = useState<{period: AnalysisPeriodValue; week: BizWeek}>();
  const day = useSelector(({DataBoard}: BizState) =>
    new Date(DataBoard.refreshTag.consumeBoard).toDateString(),
  );
  const initial = useMemo(
    () => ({
      day,
      period: getInitialDateByAnalysisDimension({analysisDimension: DateDimensionEnum.WEEK, bizWeekIns}),
    }),
    [day, bizWeekIns],
  );
  const isValid =
    chosen && (chosen.period.dimension !== DateDimensionEnum.WEEK || chosen.week === bizWeekIns);
  return {
    period: isValid ? chosen.period : initial.period,
    choose: (period: AnalysisPeriodValue) => setChosen({period, week: bizWeekIns}),
  };
}

/** What the products that count most have brought, for whoever is chosen. */
export function KeyProductIndicatorCard({contextLoading, contextVal, style}: BizCardProps) {
  const looks = useTheme(cardLooks);
  const {bizWeekIns, startOfWeek, businessLines} = contextVal;
  const {period, choose} = usePeriod(bizWeekIns);
  const [isChoosing, setChoosing] = useState(false);
  const [shown, setShown] = useState<{product: KeyProductItem; detail: SendProductIndexDetail | null}>();
  const [isTrendOpen, setTrendOpen] = useState(false);
  const isTold = useRef(false);

  const tellOnce = () => {
    if (isTold.current) return;
    isTold.current = true;
    void collectSendProductExposure();
  };
  const confirm = (next: AnalysisPeriodValue) => {
    setChoosing(false);
    choose(next);
    void collectSendProductSelectTime();
  };
  const openTrend = (product: KeyProductItem, detail: SendProductIndexDetail | null) => {
    void collectSendProductItemClick(product.key);
    setShown({product, detail});
    setTrendOpen(true);
  };

  return (
    <View testID="重点关注指标" style={[looks.card, style]}>
      <View style={looks.head}>
        <Text style={looks.title}>重点关注指标</Text>
        <Pressable accessibilityRole="button" style={looks.period} onPress={() => setChoosing(true)}>
          <Text style={looks.periodText}>{writeRange(period.current)}</Text>
          <Icon name="down" size={12} color={colors.grey_10} />
        </Pressable>
      </View>
      <InnerNetWrapper type="card" vpnNode="cn">
        <View style={looks.rows}>
          {splitArr(productsOf(businessLines), IN_A_ROW).map(row => (
            <View key={row[0]?.key} style={looks.row}>
              {row.map(product => (
                <KeyProductTile
                  key={product.key}
                  product={product}
                  context={{contextLoading, contextVal}}
                  period={pickCommonReqParams({dateValue: period, startOfWeek})}
                  chart={getChartDate(period, bizWeekIns)}
                  onPressProduct={openTrend}
                  onShown={tellOnce}
                />
              ))}
              {row.length < IN_A_ROW && <ProductItemPlaceholder />}
            </View>
          ))}
        </View>
      </InnerNetWrapper>
      <AnalysisPeriodPicker
        visible={isChoosing}
        value={period}
        bizWeekIns={bizWeekIns}
        onCancel={() => setChoosing(false)}
        onConfirm={confirm}
      />
      <ProductTrendSheet
        visible={isTrendOpen}
        name={shown?.product.name ?? ''}
        trend={shown?.detail?.data_trend}
        dimension={period.dimension}
        onClose={() => setTrendOpen(false)}
      />
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {padding: 12, borderRadius: theme.border_radius_md, backgroundColor: theme.white},
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12},
    title: {
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    period: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 12,
      backgroundColor: theme.grey_2,
    },
    periodText: {fontSize: 12, color: theme.grey_10},
    rows: {gap: 12},
    row: {flexDirection: 'row', gap: 8},
  });
