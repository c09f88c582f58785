import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {twoDigits} from 'vantel/inner';
import {type BudgetType, BudgetTypeEnum} from './model';

const Block = ({large, small}: {large: string; small: string}) => (
  <View>
    <Text style={styles.large}>{large}</Text>
    <Text style={styles.small}>{small}</Text>
  </View>
);

const Day = ({time}: {time: number}) => {
  const date = new Date(time);
  const month = `${String(date.getFullYear()).slice(2)}-${twoDigits(date.getMonth() + 1)}`;
  return <Block large={twoDigits(date.getDate())} small={month} />;
};

export type PeriodLabelProps = {type: BudgetType; startTime: number; endTime: number};

/** The month, week or day to which an amount belongs. */
export function PeriodLabel({type, startTime, endTime}: PeriodLabelProps) {
  if (type === BudgetTypeEnum.summary) return null;
  const start = new Date(startTime);
  if (type === BudgetTypeEnum.month)
    return <Block large={twoDigits(start.getMonth() + 1)} small={String(start.getFullYear())} />;
  if (type === BudgetTypeEnum.day) return <Day time={startTime} />;
  return (
    <View style={styles.range}>
      <Day time={startTime} />
      <Text style={styles.until}>~</Text>
      <Day time={endTime} />
    </View>
  );
}

const styles = StyleSheet.create({
  large: {...fonts.h0, textAlign: 'center', color: colors.grey_11},
  small: {fontSize: 10, lineHeight: 14, textAlign: 'center', color: colors.grey_9},
  range: {flexDirection: 'row', alignItems: 'center', gap: 6},
  until: {fontSize: 15, color: colors.grey_9},
});
