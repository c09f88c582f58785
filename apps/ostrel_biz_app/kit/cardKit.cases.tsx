/*
 * Sample uses of the kit's components for the gallery, where the cases with callbacks report them
 * through `log`.
 */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {DimensionSwitch, PopTip, RankBadge, SignedNumberText, TimeProgressBar} from '.';

/**
 * Rank 4 has no colour of its own and shows grey on white. The amount is cut to whole 万,
 * "+1,234万", and -3 becomes a red "-3.00%".
 */
export const states = () => (
  <View style={styles.row}>
    {[1, 2, 3, 4].map(num => (
      <RankBadge key={num} num={num} />
    ))}
    <RankBadge num={12} width={28} height={26} bgColor={colors.primary_1} />
    <SignedNumberText type="money" value={12_345_678} showSigns />
    <SignedNumberText type="percent" value={-3} showSigns />
    <SignedNumberText type="quantity" value={null} />
  </View>
);

export function changeDimension({log}: CaseProps) {
  const [value, setValue] = useState('hour');
  // The choice has to go back in as `value`, which would otherwise stay at 'hour'.
  const choose = (next: string) => {
    log('onValueChange', next);
    setValue(next);
  };
  const dimensions = [
    {value: 'hour', label: '看实时'},
    {value: 'ratio', label: '看占比', extra: (isActive: boolean) => isActive && <RankBadge num={1} />},
  ];
  return <DimensionSwitch value={value} dimensions={dimensions} onValueChange={choose} />;
}

export const tip = ({log}: CaseProps) => (
  <View style={styles.anchor}>
    <PopTip
      text="新增APP数据！"
      storageKey="gallery_tip"
      effectTime={['2024-01-01', '2099-01-01']}
      onPress={() => log('onPress')}
    />
  </View>
);

/**
 * The segments take 72 and 120 of the 240 units, and the second one falls back to the bar's
 * default colour.
 */
export const progress = () => (
  <TimeProgressBar
    progressWidth={240}
    config={[{progress: 0.3, color: colors.primary_6}, {progress: 0.5}]}
    timeProgress="45%"
  />
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10},
  anchor: {height: 20, marginTop: 60, backgroundColor: '#EEE'},
});
