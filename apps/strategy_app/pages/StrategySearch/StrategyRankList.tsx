import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {LoadState, TabStrip} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from '@norrvik-tesk/vantel';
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

/** Rankings of what others do. The first tab's rows start a search, those of the others open a strategy. */
const tabs = [
  {key: 'search', label: '都在搜', load: searched},
  {
    key: 'watch',
    label: '都在看',
    load: ranked(STRATEGY_TOP_TYPE.scan),
    formType: DETAIL_FORM_TYPE.watchRankList,
  },
  {
    key: 'like',
    label: '点赞榜',
    load: ranked(STRATEGY_TOP_TYPE.like),
    formType: DETAIL_FORM_TYPE.likeRankList,
  },
  {
    key: 'share',
    label: '分享榜',
    load: ranked(STRATEGY_TOP_TYPE.share),
    formType: DETAIL_FORM_TYPE.shareRankList,
  },
];
type Tab = (typeof tabs)[number];

const medals = [colors.danger_6, colors.warning_6, '#FFB400'];

export function StrategyRankList({onSearch}: {onSearch: (keyword: string) => void}) {
  const [open, setOpen] = useState('search');
  const label = tabs.find(({key}) => key === open)?.label;
  useEffect(
    () => collectFuncOp({func_type: '策略库排行榜点击', source: '策略库搜索排行榜', ext_info: label}),
    [label],
  );
  return (
    <View style={styles.frame}>
      <TabStrip tabs={tabs} value={open} onChange={setOpen} style={styles.tabs} textStyle={styles.tab} />
      {tabs.map(tab => (
        <Ranking key={tab.key} tab={tab} isShown={tab.key === open} onSearch={onSearch} />
      ))}
    </View>
  );
}

const none: readonly Row[] = [];
type RankingProps = {tab: Tab; isShown: boolean; onSearch: (keyword: string) => void};

/** Loads when its tab is first shown, and again at each visit as long as it is empty. */
function Ranking({tab, isShown, onSearch}: RankingProps) {
  const open = useOpenStrategy();
  const {formType} = tab;
  const [isFilled, setFilled] = useState(false);
  const {data, state} = useRequest({
    request: tab.load,
    defaultData: none,
    trigger: [],
    skip: !isShown || isFilled,
  });
  if (data.length > 0 && !isFilled) setFilled(true);
  if (!isShown) return null;
  return (
    <ScrollView style={styles.rows} keyboardShouldPersistTaps="handled">
      <LoadState {...state} isEmpty={data.length === 0}>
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

const styles = StyleSheet.create({
  frame: {flex: 1},
  tabs: {paddingHorizontal: 16},
  tab: {fontSize: 14},
  rows: {flex: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: 16},
  place: {width: 18, ...fonts.h7, textAlign: 'center', color: colors.grey_9},
  medal: {borderRadius: 4, overflow: 'hidden', fontWeight: '500', color: colors.white},
  name: {flexShrink: 1, fontSize: 14, color: colors.grey_11},
});
