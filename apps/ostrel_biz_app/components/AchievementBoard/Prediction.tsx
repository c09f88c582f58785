import {addExactly} from '@library/shared/format';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {formatConsumeData, type Help, QuestionMark, withUnit} from '../../kit';
import {BID_STRATEGY_TYPE, PREDICT_INFO, PREDICT_KEY} from './prediction';
import type {PredictedPart} from './predictionPages';
import type {Achievement} from './useAchievement';

export type PredictionProps = {achievement: Achievement; onPress: (part: PredictedPart) => void};

type RowProps = {color: string; label: string; help?: Help; amount: number; onPress?: () => void};

function PartRow({color, label, help, amount, onPress}: RowProps) {
  const looks = useTheme(predictionLooks);
  return (
    <Pressable
      // Not marked as a button where there is one in it.
      accessibilityRole={onPress && !help ? 'button' : undefined}
      disabled={!onPress}
      style={looks.row}
      onPress={onPress}
    >
      <View style={[looks.dot, {backgroundColor: color}]} />
      <Text style={looks.label}>{label}</Text>
      <QuestionMark helpInfo={help} disabled={!help} color={colors.grey_9} />
      <Text style={looks.amount}>{withUnit(formatConsumeData(amount))}</Text>
      <View style={looks.arrow}>{onPress && <Icon name="right" size={12} color={colors.grey_9} />}</View>
    </Pressable>
  );
}

/** The amount reached, and the amounts expected until the end of the period. */
export function Prediction({achievement, onPress}: PredictionProps) {
  const looks = useTheme(predictionLooks);
  const {predict_info: amounts = {}, bid_strategy_type = 1} = achievement;
  const amountOf = (key: keyof typeof amounts) => Math.max(amounts[key] ?? 0, 0);
  const parts: readonly (RowProps & {key: string})[] = [
    {key: PREDICT_KEY.EXIST, color: colors.primary_6, label: '已有业绩', amount: amountOf(PREDICT_KEY.EXIST)},
    {
      key: PREDICT_KEY.BID_PREF,
      color: colors.primary_4,
      label: '预估竞价',
      help: BID_STRATEGY_TYPE[bid_strategy_type],
      amount: amountOf(PREDICT_KEY.BID_PREF),
    },
    ...PREDICT_INFO.map(({key, color, label, desc}) => ({
      key,
      color,
      label,
      help: desc(achievement),
      amount: amountOf(key),
      onPress: () => onPress(key),
    })),
  ];
  const total = addExactly(...parts.map(({amount}) => amount));
  return (
    <View style={looks.prediction}>
      <View style={looks.head}>
        <Text style={looks.title}>预估业绩</Text>
        <Text style={looks.total}>{withUnit(formatConsumeData(total))}</Text>
      </View>
      <View style={looks.bar}>
        {parts.map(({key, color, amount}) => (
          <View key={key} style={{flexGrow: amount, backgroundColor: color}} />
        ))}
      </View>
      {parts.map(({key, ...part}) => (
        <PartRow key={key} {...part} />
      ))}
    </View>
  );
}

const predictionLooks = (theme: Theme) =>
  StyleSheet.create({
    prediction: {
      gap: 8,
      marginTop: 12,
      padding: 10,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.grey_1,
    },
    head: {flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between'},
    title: {fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.grey_11},
    total: {fontSize: 16, fontWeight: theme.font_weight_semibold, color: theme.grey_11},
    bar: {
      flexDirection: 'row',
      height: 8,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: theme.grey_3,
    },
    row: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 22},
    dot: {width: 8, height: 8, borderRadius: 2},
    label: {fontSize: 12, color: theme.grey_10},
    amount: {marginLeft: 'auto', fontSize: 13, color: theme.grey_11},
    arrow: {width: 12},
  });
