import type {HomeCardProps} from '@library/components/ConfigurableView';
import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import {type LazyPage, lazyPage, usePageInFront} from '@library/core/navigation';
import {useInView, useStayTimer} from '@library/shared/analytics';
import {type ComponentType, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {channelEvents} from '../../events';
import {useGlobalSearch} from '../../store';
import {CardLoading} from '../card/CardLoading';
import type {DeptPath} from './departments';

/** The props of every card. */
export type ChannelCardProps = {departmentList: DeptPath};

type Place = {name: string; code: string; Card: LazyPage<ChannelCardProps>; isWanted: boolean};

/** Draws a card once it is wanted, and reports how long the whole card is seen. */
function CardPlace({name, code, Card, isWanted}: Place) {
  const isSettled = useGlobalSearch(({validFlag}) => validFlag);
  const departmentList = useGlobalSearch(state => state.departmentList);
  const whole = useInView({share: 1});
  const {isInFront} = usePageInFront();
  useStayTimer({
    active: whole.isInView && isInFront,
    least: 0,
    onStay: seconds =>
      channelEvents.reportTimeDuration({cardName: name, cardCode: code}, Math.round(seconds * 1000)),
  });
  const loading = <CardLoading style={styles.loading} />;
  return (
    <View ref={whole.ref} style={styles.place}>
      {isSettled && isWanted ? <Card departmentList={departmentList} whileLoading={loading} /> : loading}
    </View>
  );
}

/**
 * Lends a card to the home page: `lazyCard(async () => (await import('./cards/X/XCard')).XCard)`. It is shown if the
 * chosen group has it. Its code and its figures load once it comes into view.
 */
export function lazyCard(load: () => Promise<ComponentType<ChannelCardProps>>): LazyPage<HomeCardProps> {
  const Card = lazyPage(load);
  function LazyCardLoader({config, style}: HomeCardProps) {
    const isShown = useGlobalSearch(({visibleCardList}) =>
      visibleCardList.some(({code}) => code === config?.code),
    );
    const near = useInView({points: 1});
    // Kept while another group is shown: with its own, the card comes back at once.
    const [isWanted, setWanted] = useState(false);
    if (near.isInView && !isWanted) setWanted(true);
    if (!config || !isShown) return null;
    return (
      <InnerNetWrapper type="card" vpnNode="cn" style={style}>
        <View ref={near.ref}>
          <CardPlace name={config.name} code={config.code} Card={Card} isWanted={isWanted} />
        </View>
      </InnerNetWrapper>
    );
  }
  return Object.assign(LazyCardLoader, {preload: Card.preload});
}

const styles = StyleSheet.create({place: {minHeight: 200}, loading: {flex: 1}});
