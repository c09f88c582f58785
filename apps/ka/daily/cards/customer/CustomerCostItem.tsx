/*
 * Draws one search result of the customer cost picker: name, state and four cost figures, all
 * inside one pressable. `Amount` and `Change` format the figures and show a placeholder text for
 * absent ones. The kind searched for, not a field of the row, decides the name, the label of the
 * first figure and whether the customer's own details appear.
 */
import {writePercent} from '@library/shared/format';
import {Highlight, SignedValue, signColor, StatusTag, tagColors} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, DEFAULT_TEXT} from '../../../projects/constants';
import {formatMoney, sliceUnit} from '../../../text/money';
import {type CustomerCostCardData, kindOf, nameOf} from './customerCost';

type CustomerCostItemProps = {
  data: CustomerCostCardData;
  /**
   * The search keyword; it is trimmed before matching, so spaces around it do not prevent a
   * highlight.
   */
  highlightCustomerName: string;
  /**
   * One of the `CUSTOMER_STATISTICS_DIMENSION_VAL` values, the same for all rows of a search.
   */
  customerItemType: number;
  onPress: () => void;
};

/** The colours of a customer's state, by `customer_status`. */
const CUSTOMER_STATUS = {
  0: tagColors.error,
  1: tagColors.error,
  2: tagColors.warning,
  3: tagColors.success,
  4: tagColors.error,
};

type Figure = number | null | undefined;
/**
 * Only null and undefined count as absent. Zero is a real figure and is shown as one, which a
 * plain truth test would prevent.
 */
const isAbsent = (value: Figure): value is null | undefined => value === undefined || value === null;

/**
 * `isChange` marks a difference between two periods, which is drawn with its sign; a plain amount
 * is not.
 */
function Amount({value, isChange = false}: {value: Figure; isChange?: boolean}) {
  const looks = useTheme(itemLooks);
  if (isAbsent(value)) return <Text style={looks.missing}>{DEFAULT_TEXT}</Text>;
  // A change is formatted from its absolute value, because `SignedValue` receives the signed one
  // as well. For -500 the text is made from 500 and the minus is left to `SignedValue`, so it is
  // not written twice. Number and unit are split to be styled apart.
  const [number, unit] = sliceUnit(formatMoney(isChange ? Math.abs(value) : value));
  return (
    <View style={looks.amount}>
      {isChange ? (
        <SignedValue value={value} format={() => number} style={looks.number} />
      ) : (
        <Text style={looks.number}>{number}</Text>
      )}
      <Text style={looks.unit}>{unit}</Text>
    </View>
  );
}

function Change({value}: {value: Figure}) {
  const looks = useTheme(itemLooks);
  if (isAbsent(value)) return <Text style={looks.missing}>{DEFAULT_TEXT}</Text>;
  // The percentage is written without decimals and without a sign, as the arrow and its colour
  // tell the direction.
  const percent = writePercent(value, {decimals: 0, round: 'floor', commas: false, sign: 'none'});
  return (
    <SignedValue value={value} mark="arrow" colorOf={signColor} format={() => percent} style={looks.number} />
  );
}

/** The consumption of a customer, a company or a group, for the card of a report. */
export function CustomerCostItem({
  data,
  highlightCustomerName,
  customerItemType,
  onPress,
}: CustomerCostItemProps) {
  const looks = useTheme(itemLooks);
  const {customer_sub_name: division} = data;
  // The labels also serve as React keys below, so they have to differ from one another. Only the
  // first one varies with the kind.
  const figures: readonly (readonly [string, ReactNode])[] = [
    [kindOf(customerItemType).costLabel, <Amount key="now" value={data.this_period_cost} />],
    ['上周期消耗', <Amount key="before" value={data.last_period_cost} />],
    ['环比', <Change key="rate" value={data.cost_rate} />],
    ['差值', <Amount key="diff" value={data.cost_diff} isChange />],
  ];
  return (
    <Pressable accessibilityRole="button" style={looks.item} onPress={onPress}>
      <View style={looks.head}>
        <Highlight
          text={nameOf(data, customerItemType) || DEFAULT_TEXT}
          word={highlightCustomerName.trim()}
          anyCase
          style={looks.name}
        />
        <StatusTag
          text={data.customer_status_desc}
          table={CUSTOMER_STATUS}
          status={data.customer_status}
          style={looks.status}
        />
      </View>
      {customerItemType === CUSTOMER_STATISTICS_DIMENSION_VAL.CUSTOMER && (
        <>
          <Text numberOfLines={1} style={looks.field}>{`客户ID：${data.customer_id ?? DEFAULT_TEXT}`}</Text>
          {division && <Text numberOfLines={1} style={looks.field}>{`品牌事业部：${division}`}</Text>}
        </>
      )}
      <View style={looks.figures}>
        {figures.map(([label, figure]) => (
          <View key={label} style={looks.figure}>
            <Text style={looks.label}>{label}</Text>
            {figure}
          </View>
        ))}
      </View>
    </Pressable>
  );
}

/**
 * Shared by the item and its two figure components. Each figure takes half the width, so the four
 * wrap into two rows, and `baseline` lines up the small unit with the larger number.
 */
const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    item: {gap: 4, paddingVertical: 12},
    head: {flexDirection: 'row', alignItems: 'flex-start', gap: 8},
    name: {flex: 1, color: theme.color_text_title, fontSize: 15, lineHeight: 22, fontWeight: '500'},
    status: {alignSelf: 'center'},
    field: {color: theme.color_text_placeholder, ...fonts.h7},
    figures: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 6, marginTop: 4},
    figure: {width: '50%'},
    label: {color: theme.color_text_placeholder, ...fonts.h7},
    amount: {flexDirection: 'row', alignItems: 'baseline'},
    number: {color: theme.color_text_title, fontSize: 16, lineHeight: 22, fontWeight: '500'},
    unit: {marginLeft: 2, color: theme.color_text_title, fontSize: 12},
    missing: {color: theme.color_text_placeholder, fontSize: 16, lineHeight: 22},
  });
