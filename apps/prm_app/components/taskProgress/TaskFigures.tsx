import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Icon, type IconName, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {formatMoney} from '../card/figures';

export type TaskFiguresProps = {
  title: string;
  cost: number | null | undefined;
  /** Stand at the right, one in each line. */
  lines: readonly {icon: IconName; label: string; content: ReactNode}[];
};

/** The costs, and beside them the figures with which they are compared. */
export function TaskFigures({title, cost, lines}: TaskFiguresProps) {
  const looks = useTheme(figuresLooks);
  const {value, unit} = formatMoney(cost);
  return (
    <View style={looks.figures}>
      <View>
        <Text style={looks.label}>{title}</Text>
        <Text style={looks.amount}>
          {value}
          <Text style={looks.unit}>{unit}</Text>
        </Text>
      </View>
      <View style={looks.lines}>
        {lines.map(({icon, label, content}) => (
          <View key={label} style={looks.line}>
            <Icon name={icon} size={12} color={looks.label.color} />
            <Text style={[looks.label, looks.name]}>{label}</Text>
            {content}
          </View>
        ))}
      </View>
    </View>
  );
}

const figuresLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    figures: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
    label: {...small, color: theme.grey_9},
    amount: {fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: theme.grey_11},
    unit: {...small, fontWeight: theme.font_weight_regular},
    lines: {justifyContent: 'center', gap: 6},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    name: {width: 40},
  });
};
