import {Skeleton} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';

export const WarningLoader = () => <Skeleton height={135} blocks={[{top: 12, height: 123}]} />;

export const IndexLoader = ({height = 189}: {height?: number}) => (
  <View style={styles.pair}>
    <Skeleton height={height} blocks={[{height}]} style={styles.half} />
    <Skeleton height={height} blocks={[{height}]} style={styles.half} />
  </View>
);

export const FeedbackLoader = () => <Skeleton height={64} blocks={[{height: 64}]} />;

const styles = StyleSheet.create({pair: {flexDirection: 'row', gap: 12}, half: {flex: 1}});
