import type {Id} from '@library/core/id';
import {withoutRepeats} from '@library/shared/data';
import {call} from '@library/shared/http';
import {Loading, LoadState} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {Placeholder, Text, View} from '@norrvik-tesk/vantel';
import {DETAIL_FORM_TYPE} from '../../api/records';
import {strategyApi, strategyPage} from '../../api/strategies';
import {StrategyCard} from '../../list/StrategyCard';
import {useStrategyList} from '../../list/useStrategyList';

type FooterProps = {loading: boolean; hasMore: boolean; onClick: () => void};

const LoadMoreFooter = ({loading, hasMore, onClick}: FooterProps) =>
  loading ? (
    <Loading style={styles.footer} />
  ) : (
    <Pressable accessibilityRole="button" disabled={!hasMore} style={styles.footer} onPress={onClick}>
      <Text style={styles.footerText}>{hasMore ? '点击加载更多' : '没有更多了'}</Text>
    </Pressable>
  );

/** Similar strategies, in a list that scrolls with the page. */
export function RelatedStrategyList({strategyId}: {strategyId: Id}) {
  const {rows, phase, hasMore, more, retry} = useStrategyList({
    query: {filter: {strategyId}},
    load: page => strategyPage(call(strategyApi.getRelatedStrategyList, {...page, strategyId})),
  });
  if (phase === 'ready' && rows.length === 0) {
    return <Placeholder title="" description="暂无数据" style={styles.nothing} />;
  }
  return (
    <LoadState
      isLoading={rows.length === 0 && phase === 'loading'}
      hasFailed={rows.length === 0 && phase === 'failed'}
      onRetry={retry}
    >
      <View style={styles.rows}>
        {withoutRepeats(rows, row => row.strategyId ?? '').map(strategy => (
          <StrategyCard
            key={strategy.strategyId}
            strategy={strategy}
            formType={DETAIL_FORM_TYPE.relatedList}
          />
        ))}
      </View>
      <LoadMoreFooter
        loading={phase === 'loading'}
        hasMore={hasMore}
        onClick={() => (phase === 'failed' ? retry() : more())}
      />
    </LoadState>
  );
}

const styles = StyleSheet.create({
  nothing: {paddingTop: 24},
  rows: {gap: 10, paddingTop: 10},
  footer: {paddingVertical: 12},
  footerText: {fontSize: 12, textAlign: 'center', color: '#BCBBC3'},
});
