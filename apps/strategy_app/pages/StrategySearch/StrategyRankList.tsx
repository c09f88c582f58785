import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {DETAIL_FORM_TYPE, STRATEGY_TOP_TYPE, type StrategyRecord} from '../../api/records';
import {fetchStrategies, strategyApi} from '../../api/strategies';
import {collectFuncOp} from '../../events';
import {useOpenStrategy} from '../../list/StrategyCard';
import {StrategyOperateTag} from '../../list/StrategyOperateTag';

type Row = StrategyRecord & {name: string};

const ranked = (topType: number) => async () => {
  const {data} = await fetchStrategies({pageSize: 20, pageNumber: 1, filter: {topType}});
  return data.map((strategy): Row => ({...strategy, name: strategy.name ?? ''}));
};

const searched = async () =>
  listOf<string>(await call(strategyApi.getStrategySearchTop, {pageSize: 20})).map((name, at): Row => ({
    strategyId: at,
    name,
  }));

/** What others do: rows of the first tab are searched for, those of the others open. */
const tabs = [
  {label: '都在搜', load: searched},
  {label: '都在看', load: ranked(STRATEGY_TOP_TYPE.scan), formType: DETAIL_FORM_TYPE.watchRankList},
  {label: '点赞榜', load: ranked(STRATEGY_TOP_TYPE.like), formType: DETAIL_FORM_TYPE.likeRankList},
  {label: '分享榜', load: ranked(STRATEGY_TOP_TYPE.share), formType: DETAIL_FORM_TYPE.shareRankList},
];
type Tab = (typeof tabs)[number];

const medals = ['#F44F52', '#FF7A00', '#FFB400'];

export function StrategyRankList({onSearch}: {onSearch: (keyword: string) => void}) {
  const looks = useTheme(tabLooks);
  const [current, setCurrent] = useState(0);
  const label = tabs[current]?.label;
  useEffect(
    () => collectFuncOp({func_type: '策略库排行榜点击', source: '策略库搜索排行榜', ext_info: label}),
    [label],
  );
  return (
    <View style={styles.frame}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.map(({label: title}, at) => (
          <Pressable
            key={title}
            accessibilityRole="tab"
            aria-selected={at === current}
            onPress={() => setCurrent(at)}
          >
            <Text style={[styles.tab, at === current && styles.open]}>{title}</Text>
            {at === current && <View style={looks.line} />}
          </Pressable>
        ))}
      </View>
      {tabs.map((tab, at) => (
        <Ranking key={tab.label} tab={tab} isShown={at === current} onSearch={onSearch} />
      ))}
    </View>
  );
}

const none: readonly Row[] = [];
type RankingProps = {tab: Tab; isShown: boolean; onSearch: (keyword: string) => void};

/** It is asked for when its tab is first shown, and again as long as it has nothing. */
function Ranking({tab, isShown, onSearch}: RankingProps) {
  const open = useOpenStrategy();
  const {formType} = tab;
  const {data, loading, error, reload} = useRequest({
    request: tab.load,
    defaultData: none,
    trigger: [],
    skip: !isShown,
  });
  if (!isShown) return null;
  return (
    <ScrollView style={styles.rows} keyboardShouldPersistTaps="handled">
      <LoadState
        isLoading={loading}
        hasFailed={error !== undefined}
        isEmpty={data.length === 0}
        onRetry={() => void reload()}
      >
        {data.map((row, at) => (
          <Pressable
            key={row.strategyId}
            accessibilityRole="button"
            style={styles.row}
            onPress={() => (formType ? open(row, formType) : onSearch(row.name))}
          >
            <Text style={[styles.place, at < medals.length && [styles.medal, {backgroundColor: medals[at]}]]}>
              {at + 1}
            </Text>
            <Text numberOfLines={1} style={styles.name}>
              {row.name}
            </Text>
            <StrategyOperateTag type={row.operationTag?.[0]} />
          </Pressable>
        ))}
      </LoadState>
    </ScrollView>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {alignSelf: 'center', width: 20, height: 2, backgroundColor: theme.color_brand_primary},
  });

const styles = StyleSheet.create({
  frame: {flex: 1},
  tabs: {flexDirection: 'row', gap: 24, paddingHorizontal: 16, height: 40},
  tab: {fontSize: 14, lineHeight: 32, color: colors.grey_9},
  open: {fontWeight: '500', color: colors.grey_11},
  rows: {flex: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: 16},
  place: {width: 18, fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.grey_9},
  medal: {borderRadius: 4, overflow: 'hidden', fontWeight: '500', color: colors.white},
  name: {flexShrink: 1, fontSize: 14, color: colors.grey_11},
});
