import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Icon, type IconName, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {CardState, type CardStateProps} from './CardState';
import {formatMoney} from './figures';
import {lightBox} from './lightBox';

export type CostSummaryProps = {
  /** 总消耗 by default. */
  title?: string;
  total: number | null | undefined;
  /** Stand at the right, one in each line. */
  figures: readonly {title: string; icon?: IconName; content: ReactNode}[];
  /** The state of the figures, if it differs from that of the card's other content. */
  state?: Omit<CardStateProps, 'children'>;
  /** Stands below the figures, in the same box. */
  children?: ReactNode;
};

/** The sum above a card's chart or table, with further figures. */
export function CostSummary({title = '总消耗', total, figures, state, children}: CostSummaryProps) {
  const looks = useTheme(summaryLooks);
  const sum = formatMoney(total);
  const row = (
    <View style={looks.figures}>
      <View style={looks.sum}>
        <Text style={looks.title}>{title}</Text>
        <View style={looks.line}>
          <Text style={looks.amount}>{sum.value}</Text>
          <Text style={looks.unit}>{sum.unit}</Text>
        </View>
      </View>
      <View style={looks.beside}>
        {figures.map(({title: name, icon, content}) => (
          <View key={name} style={looks.pair}>
            <View style={looks.line}>
              {icon && <Icon name={icon} size={12} color={looks.title.color} />}
              <Text style={looks.title}>{name}</Text>
            </View>
            {content}
          </View>
        ))}
      </View>
    </View>
  );
  return (
    <View style={looks.box}>
      {state ? <CardState {...state}>{row}</CardState> : row}
      {children}
    </View>
  );
}

const summaryLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    box: {padding: 12, gap: 8, ...lightBox},
    figures: {flexDirection: 'row', gap: 12},
    sum: {flex: 1, gap: 2},
    beside: {width: 150, justifyContent: 'center', gap: 6},
    pair: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    line: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
    title: {...small, color: theme.grey_10},
    amount: {fontSize: 20, lineHeight: 28, fontWeight: '600', color: theme.grey_11},
    unit: {...small, color: theme.grey_11},
  });
};
