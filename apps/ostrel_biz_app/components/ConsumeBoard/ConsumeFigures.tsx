import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {CostItem} from '../../api/operations';
import {formatConsumeData, RatioText, withUnit} from '../../kit';
import type {BizState} from '../../store';
import {retryConsume} from '../../store/loadConsume';

const ITEMS_IN_A_LINE = 3;
function Item({name, cost, ratio}: CostItem) {
  const looks = useTheme(figureLooks);
  return (
    <View style={looks.item}>
      <Text style={looks.label}>{name}</Text>
      <Text style={looks.itemFigure}>{withUnit(formatConsumeData(cost))}</Text>
      {Boolean(ratio) && <RatioText value={ratio} style={looks.ratio} />}
    </View>
  );
}

/** Today's consumption, the number of customers, and the parts of the amount. */
export function ConsumeFigures({customerNumLabel}: {customerNumLabel: string}) {
  const looks = useTheme(figureLooks);
  const consume = useSelector(({DataBoard}: BizState) => DataBoard.consume);
  // A newly chosen department has no figures before its context and its home page are loaded.
  const isLoading = useSelector(
    ({DataBoard, CommonContext}: BizState) =>
      DataBoard.consumeLoading || !CommonContext.isSettled || CommonContext.contextLoading,
  );
  const hasFailed = useSelector(({DataBoard}: BizState) => DataBoard.consumeFailed);
  if (isLoading) {
    return (
      <View style={looks.loading}>
        <Icon name="loading" size="lg" color={colors.primary_6} />
      </View>
    );
  }

  const {todayConsume, customerNum, hasRatio, consumeRatio, cost_items: items = []} = consume;
  const {value, unit} = formatConsumeData(todayConsume);
  return (
    <>
      <View style={looks.main}>
        <View style={looks.amount}>
          <Text style={looks.figure}>{value}</Text>
          {value !== '--' && <Text style={looks.unit}>{unit}</Text>}
        </View>
        {hasRatio && (
          <View style={looks.change}>
            <Text style={looks.label}>环比</Text>
            <RatioText value={consumeRatio} style={looks.ratio} />
          </View>
        )}
        <View style={looks.customers}>
          <Text style={looks.label}>{customerNumLabel}</Text>
          <Text style={looks.customerNum}>{hasFailed ? '--' : (customerNum ?? '--')}</Text>
        </View>
      </View>
      {hasFailed && <LoadState isSmall hasFailed onRetry={retryConsume} style={looks.failed} />}
      {items.length > 0 && (
        <View style={looks.items}>
          {items.map((item, at) => (
            <Item key={at} {...item} />
          ))}
        </View>
      )}
    </>
  );
}

const figureLooks = (theme: Theme) =>
  StyleSheet.create({
    loading: {minHeight: 92, alignItems: 'center', justifyContent: 'center'},
    failed: {minHeight: 36},
    // Large figures need a second line on narrow phones.
    main: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10},
    amount: {flexDirection: 'row', alignItems: 'baseline'},
    figure: {fontSize: 28, lineHeight: 36, fontWeight: theme.font_weight_semibold, color: theme.grey_11},
    unit: {marginLeft: 2, fontSize: 14, color: theme.grey_11},
    change: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
    label: {fontSize: 12, color: theme.color_text_placeholder},
    ratio: {fontSize: 12, fontWeight: theme.font_weight_medium},
    customers: {flexDirection: 'row', alignItems: 'baseline', gap: 4, marginLeft: 'auto'},
    customerNum: {fontSize: 16, fontWeight: theme.font_weight_medium, color: theme.grey_11},
    items: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, marginTop: 10},
    item: {width: `${100 / ITEMS_IN_A_LINE}%`, gap: 2},
    itemFigure: {fontSize: 14, color: theme.grey_11},
  });
