import {type ReactNode, useEffect, useMemo, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {ActionSheet, colors, Icon, Tabs, Text, type Theme, useTheme, View} from 'vantel';
import {PROJECT_CATEGORY} from '../constants';
import {projectListEvents} from '../events';
import {type Chip, convertListReqFilter, QUICK_FILTER_INCENTIVE} from '../listFilter';
import {ProjectList} from '../ProjectList';
import {QuickFilterBar} from '../QuickFilterBar';
import {IndustryOpportunityPage} from './IndustryOpportunityPage';

type IncentiveActivityListProps = {
  /** Counts only when the list is first shown. */
  initialIncentiveShowStatus?: Chip['value'] | undefined;
  /** Stands above the first row. */
  renderRefreshHeader?: () => ReactNode;
};

const category = PROJECT_CATEGORY.INCENTIVE;

/** The activities that reward customers, of one state or all. */
function IncentiveActivities({initialIncentiveShowStatus, renderRefreshHeader}: IncentiveActivityListProps) {
  const looks = useTheme(listLooks);
  const [status, setStatus] = useState(initialIncentiveShowStatus);
  const filter = useMemo(() => convertListReqFilter({category, quickFilter: status}), [status]);
  useEffect(() => {
    if (status !== undefined) projectListEvents.collectListFilterCk(category, status);
  }, [status]);

  const choose = () =>
    ActionSheet.show({
      options: QUICK_FILTER_INCENTIVE.map(({label, value}) => ({
        text: label,
        textStyle: value === status && looks.chosen,
      })),
      cancelText: '取消',
      onChange(_text, at) {
        const value = QUICK_FILTER_INCENTIVE[at]?.value;
        setStatus(old => (old === value ? undefined : value));
      },
    });

  const label = QUICK_FILTER_INCENTIVE.find(({value}) => value === status)?.label ?? '全部';
  return (
    <View style={looks.fill}>
      <Pressable accessibilityRole="button" style={looks.status} onPress={choose}>
        <Text style={looks.statusText}>{`状态：${label}`}</Text>
        <Icon name="down-filled" size={12} color={colors.grey_9} />
      </Pressable>
      <ProjectList filter={filter} showCategoryLabel={false} renderRefreshHeader={renderRefreshHeader} />
    </View>
  );
}

const ACTIVITIES = 1;
const OPPORTUNITIES = 2;

const subTabs = [
  {value: ACTIVITIES, label: '激励活动'},
  {value: OPPORTUNITIES, label: '行业激励机会'},
] as const;

/** Rewards for customers: activities, and the opportunities of their industry. */
export function IncentiveActivityList(props: IncentiveActivityListProps) {
  const [shown, setShown] = useState<number>(ACTIVITIES);
  const pages = [
    {title: '激励活动', tabKey: ACTIVITIES, screen: <IncentiveActivities {...props} />},
    {title: '行业激励机会', tabKey: OPPORTUNITIES, screen: <IndustryOpportunityPage />},
  ];
  return (
    <View style={styles.fill}>
      <QuickFilterBar
        dataSource={subTabs}
        value={shown}
        // An empty value comes from a tap on the chosen chip, which stays chosen.
        onValueChange={chosen => chosen && setShown(chosen)}
      />
      <Tabs
        data={pages}
        activePage={shown}
        tabBarPosition="none"
        useGesture={false}
        useAnimated={false}
        lazy
        style={styles.fill}
      />
    </View>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    fill: {flex: 1},
    status: {flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12, paddingBottom: 8},
    statusText: {color: theme.color_text_base, fontSize: 13, lineHeight: 22},
    chosen: {color: theme.color_brand_primary},
  });
