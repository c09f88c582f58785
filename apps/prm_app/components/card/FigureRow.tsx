import type {AmountText} from '@library/shared/format';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {lightBox} from './lightBox';

export type FigureRowProps = {figures: readonly ({title: string} & AmountText)[]};

/** Sums beside each other, two in a line. */
export function FigureRow({figures}: FigureRowProps) {
  const looks = useTheme(rowLooks);
  return (
    <View style={looks.row}>
      {figures.map(({title, value, unit}, at) => (
        <View key={title} style={[looks.figure, at % 2 === 1 && looks.second]}>
          <Text style={looks.title}>{title}</Text>
          <Text style={looks.amount}>
            {value}
            <Text style={looks.unit}>{unit}</Text>
          </Text>
        </View>
      ))}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      rowGap: 12,
      padding: 12,
      ...lightBox,
    },
    figure: {width: '50%', gap: 2},
    second: {paddingLeft: 16, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: theme.grey_5},
    title: {...fonts.h7, color: theme.grey_10},
    amount: {fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: theme.grey_11},
    unit: {...fonts.h7, fontWeight: theme.font_weight_regular},
  });
