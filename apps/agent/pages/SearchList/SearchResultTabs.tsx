import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Card, FontWeightConfig, Tabs, type Theme, useTheme} from 'vantel';
import type {Found, SearchAnswer} from '../../api/search';
import {CardTitle} from '../../components/CardTitle';
import {useFirstTap} from '../../lists/useFirstTap';
import {openedResults} from './openedResults';

/** The kinds of results, in the order of their tabs, with the pages that show one of them. */
export const tabMap = [
  {
    list: 'companies',
    title: '客户',
    pageOf: (companyId: Id) => ({routeName: 'CustomerDetail', params: {companyId}}) as const,
  },
  {
    list: 'advertisers',
    title: '账户',
    pageOf: (advId: Id) => ({routeName: 'AccountDetail', params: {advId}}) as const,
  },
  {
    list: 'ads',
    title: '计划',
    pageOf: (adId: Id) => ({routeName: 'PlanDetail', params: {adId}}) as const,
  },
] as const;

/** The search results, with a tab for each kind that has any. */
export function SearchResultTabs({data}: {data: SearchAnswer}) {
  const looks = useTheme(tabLooks);
  const {navigateNext} = usePageNavigation<'agent'>();
  const open = useFirstTap(({list, pageOf}: (typeof tabMap)[number], {id, name}: Found) => {
    void openedResults.add({id, name, ...(list === 'ads' && {searchId: true})});
    navigateNext(pageOf(id));
  });
  const tabs = tabMap.flatMap(kind => {
    const found = data[kind.list] ?? [];
    if (found.length === 0) return [];
    const screen = (
      <ScrollView contentContainerStyle={looks.cards}>
        {found.map(one => (
          <Pressable key={one.id} accessibilityRole="link" onPress={() => open(kind, one)}>
            <Card>
              <CardTitle title={one.name} description={`ID:${one.id}`} />
            </Card>
          </Pressable>
        ))}
      </ScrollView>
    );
    return [{tabKey: kind.list, title: kind.title, screen}];
  });
  return <Tabs lazy data={tabs} tabBarTextStyle={looks.tab} activeTextStyle={looks.activeTab} />;
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    cards: {padding: theme.padding_md, gap: theme.padding_md},
    tab: {fontWeight: theme.font_weight_regular},
    activeTab: {...FontWeightConfig.fontWeightbold},
  });
