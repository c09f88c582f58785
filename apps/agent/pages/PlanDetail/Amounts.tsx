import {Pressable, StyleSheet} from 'react-native';
import {Card, FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';
import type {PlanRecord} from '../../api/plans';
import {ArrowRightIcon} from '../../components/icons';
import {numberAmount} from '../../figures';
import type {AmountKind} from '../../plans/AmountSheet';

const rows: readonly {kind: AmountKind; label: string}[] = [
  {kind: 'budget', label: '预算（元）'},
  {kind: 'bid', label: '出价（元）'},
];

export type AmountsProps = {
  plan: PlanRecord | undefined;
  /** Without it the amounts can't be changed. */
  onEdit?: (kind: AmountKind) => void;
};

/** A plan's budget and bid. */
export function Amounts({plan, onEdit}: AmountsProps) {
  const looks = useTheme(amountLooks);
  return (
    <Card>
      <Text style={looks.title}>预算与出价</Text>
      {rows.map(({kind, label}) => (
        <Pressable
          key={kind}
          accessibilityRole={onEdit && 'button'}
          disabled={!onEdit}
          style={looks.row}
          onPress={() => onEdit?.(kind)}
        >
          <Text style={looks.label}>{label}</Text>
          <View style={looks.value}>
            <Text style={looks.amount}>{numberAmount(plan?.[kind])}</Text>
            {onEdit && <ArrowRightIcon />}
          </View>
        </Pressable>
      ))}
    </Card>
  );
}

const amountLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {
      fontSize: 16,
      lineHeight: 22,
      ...FontWeightConfig.fontWeightbold,
      color: theme.color_text_title,
    },
    row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44},
    label: {fontSize: 14, color: theme.color_text_content},
    value: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    amount: {fontSize: 14, color: theme.color_text_title},
  });
