import {useRouteParams} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {DETAIL_FORM_TYPE} from '../../api/records';
import {StrategyFilterBar} from '../../filter/StrategyFilterBar';
import {convertFetchParams, readCodes, useStrategyFilter} from '../../filter/value';
import {StrategyRows} from '../../list/StrategyRows';
import {useStrategyList} from '../../list/useStrategyList';
import {useApp} from '../../start/startUp';
import {StrategyPageContainer} from '../../start/StrategyPageContainer';

/** The strategies on one topic. */
export const StrategyTopic = () => (
  <StrategyPageContainer routeName="StrategyTopic" title="策略专题">
    <TopicList />
  </StrategyPageContainer>
);

function TopicList() {
  const params = useRouteParams<'strategy_app', 'StrategyTopic'>();
  const {industryTree} = useApp();
  const [filter, setFilter] = useStrategyFilter(params);
  const firstIndustry = readCodes(params.firstIndustry)[0] ?? industryTree[0]?.code;
  const list = useStrategyList({
    query: convertFetchParams({...filter, firstIndustry, topicId: params.topicId}),
  });
  return (
    <>
      <StrategyFilterBar
        firstIndustry={firstIndustry}
        value={filter}
        currentPageName="StrategyTopic"
        onChange={setFilter}
      />
      <StrategyRows list={list} formType={DETAIL_FORM_TYPE.topicList} style={styles.list} />
    </>
  );
}

const styles = StyleSheet.create({list: {flex: 1}});
