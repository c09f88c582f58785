import {StyleSheet} from 'react-native';
import {colors, RefreshList, type RefreshListProps, View} from '@norrvik-tesk/vantel';
import type {StrategyRecord} from '../api/records';
import {StrategyCard} from './StrategyCard';
import type {StrategyList} from './useStrategyList';

type Props = Omit<RefreshListProps<StrategyRecord>, 'paging' | 'renderItem'> &
  Partial<Pick<RefreshListProps<StrategyRecord>, 'renderItem'>> & {list: StrategyList; formType: number};

/** Strategies as cards on grey. */
export const StrategyRows = ({list, formType, contentStyle, ...props}: Props) => (
  <RefreshList
    canPullDownRefresh={false}
    renderItem={strategy => <StrategyCard strategy={strategy} formType={formType} />}
    renderItemSeparator={Gap}
    keyExtractor={({strategyId}, at) => String(strategyId ?? at)}
    {...props}
    paging={list.paging}
    data={list.rows}
    containerStyle={styles.ground}
    contentStyle={[styles.first, contentStyle]}
  />
);

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  ground: {backgroundColor: colors.background},
  first: {paddingTop: 10},
  gap: {height: 10},
});
