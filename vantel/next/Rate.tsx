import {StyleSheet} from 'react-native';
import {makeRate, type RateProps} from '../Rate/Rate';
import {kit} from './kit';

const PlainRate = makeRate(kit, false);

export const Rate = Object.assign(
  ({value, defaultValue, itemStyle, ...props}: RateProps) => (
    <PlainRate {...props} value={value || defaultValue} itemStyle={[styles.item, itemStyle]} />
  ),
  {RateItem: PlainRate.RateItem},
);

const styles = StyleSheet.create({item: {marginLeft: 3}});
