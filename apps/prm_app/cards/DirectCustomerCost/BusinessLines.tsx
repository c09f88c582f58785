/*
 * Lays out the business lines in two columns, each with its cost and share, and ends with the
 * heading for the chart that DirectCustomerCostCard draws next. Since the heading belongs to this
 * component, it disappears together with the sums when the card leaves them out.
 */
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import type {BusinessLine} from '../../api';
import {formatShare, writeMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';

/** The sums of a period, for two business lines in a row. */
export function BusinessLines({lines}: {lines: readonly BusinessLine[]}) {
  const looks = useTheme(linesLooks);
  // A plain function and not a component, so it can use looks directly. It expects values already
  // written as text.
  const figure = (label: string, value: string) => (
    <View style={looks.figure}>
      <Text style={looks.label}>{label}</Text>
      <Text style={looks.value}>{value}</Text>
    </View>
  );
  // The position is part of the key, so two lines with the same id still get different keys.
  // Positions 0, 2, 4 are the left cells, and these carry the divider.
  return (
    <>
      <View style={looks.box}>
        {lines.map(({id, name, totalCost, costPermeability}, at) => (
          <View key={`${at} ${id}`} style={looks.cell}>
            <Text style={looks.name}>{name || '-'}</Text>
            {figure('贡献消耗值', writeMoney(totalCost))}
            {figure('消耗渗透率', formatShare(costPermeability))}
            {at % 2 === 0 && <View style={looks.divider} />}
          </View>
        ))}
      </View>
      <Text style={looks.title}>渗透趋势</Text>
    </>
  );
}

/**
 * Two cells of 50% fill a row exactly, which is why box has a rowGap but no gap between columns:
 * any such gap would push the second cell onto the next row.
 */
const linesLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    box: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      rowGap: 12,
      paddingVertical: 12,
      ...lightBox,
    },
    cell: {width: '50%', paddingHorizontal: 6, gap: 2},
    name: {...fonts.h6, fontWeight: theme.font_weight_medium, color: theme.grey_11},
    // An amount that has no room beside its label stands below it.
    figure: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 4},
    label: {...small, color: theme.grey_10},
    value: {...small, marginLeft: 'auto', color: theme.grey_11},
    divider: {
      position: 'absolute',
      right: 0,
      top: 0,
      height: 64,
      borderRightWidth: 1,
      borderStyle: 'dashed',
      borderColor: theme.grey_5,
    },
    title: {
      fontSize: 13,
      fontWeight: theme.font_weight_medium,
      color: theme.grey_11,
    },
  });
};
