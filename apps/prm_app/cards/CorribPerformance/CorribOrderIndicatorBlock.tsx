/*
 * Draws one box with a coloured strip at its left edge and two halves: a money sum with two ratios
 * on the left, and two counts, each with its own ratio, on the right. The figures arrive as a
 * finished row from orderRow, so nothing is fetched or worked out here beyond the writing of the
 * money. Both components take their styles from the one theme function at the bottom.
 */
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {formatMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {RatioText} from '../../components/card/RatioText';
import type {OrderRow} from './orderRows';

export type CorribOrderIndicatorBlockProps = {title: string; tagColor: string; figures: OrderRow};

/**
 * The value goes on to RatioText unchanged, null and undefined included, so how a missing ratio
 * looks is settled there and not here.
 */
const Ratio = ({label, value}: {label: string; value: number | null | undefined}) => {
  const looks = useTheme(blockLooks);
  return (
    <View style={looks.line}>
      <Text style={looks.label}>{label}</Text>
      <RatioText value={value} />
    </View>
  );
};

/** A sum, and the numbers of agents and customers behind it. */
export function CorribOrderIndicatorBlock({title, tagColor, figures}: CorribOrderIndicatorBlockProps) {
  const looks = useTheme(blockLooks);
  // The number and its unit come apart so that the unit can be set in smaller type inside the same
  // line of text.
  const {value, unit} = formatMoney(figures.totalCost);
  // In these rows customerNumber holds the agents and advCustomerNumber the customers, as orderRow
  // fills them. The labels also serve as React keys below, so they must differ. Without "as const"
  // the entries would be plain arrays, and label, count and ratio would lose their separate types.
  const counts = [
    ['活跃代理数', figures.customerNumber, figures.customerNumberRatio],
    ['活跃客户数', figures.advCustomerNumber, figures.advCustomerNumberRatio],
  ] as const;
  return (
    <View style={looks.block}>
      <View style={[looks.tag, {backgroundColor: tagColor}]} />
      <View style={looks.half}>
        <Text style={looks.title}>{title}</Text>
        <Text style={looks.amount}>
          {value}
          <Text style={looks.unit}>{unit}</Text>
        </Text>
        <Ratio label="环比" value={figures.totalRatio} />
        <Ratio label="同比" value={figures.totalAmountYoy} />
      </View>
      <View style={looks.half}>
        {counts.map(([label, count, ratio]) => (
          <View key={label}>
            <Text style={looks.title}>{label}</Text>
            <View style={looks.count}>
              <Text style={looks.number}>{count}</Text>
              <Ratio label="环比" value={ratio} />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The tag is positioned absolutely, so it takes no part in the row's gap. In block, overflow
 * stands after the lightBox spread and therefore wins over whatever that spread holds.
 */
const blockLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    block: {
      flexDirection: 'row',
      gap: 16,
      marginBottom: 8,
      padding: 12,
      ...lightBox,
      overflow: 'hidden',
    },
    tag: {position: 'absolute', left: 0, top: 0, bottom: 0, width: 3},
    half: {flex: 1, justifyContent: 'space-between', gap: 4},
    line: {flexDirection: 'row', gap: 4},
    label: {...small, color: theme.color_text_placeholder},
    title: {...small, color: theme.grey_10},
    amount: {fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: theme.grey_11},
    unit: {...small, fontWeight: theme.font_weight_regular},
    count: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    number: {...fonts.h5, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
};
