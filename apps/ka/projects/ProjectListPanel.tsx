import {useToday} from '@library/core/today';
import type {EnumLists} from '@library/shared/enums';
import {type ReactNode, useEffect, useEffectEvent, useMemo, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePlanningContext} from '../app/PlanningContext';
import {PROJECT_CATEGORY} from './constants';
import {projectListEvents} from './events';
import {FilterDropdown} from './FilterDropdown';
import {
  type Chip,
  convertListReqFilter,
  CULTIVATE_FILTER_CONFIG,
  type FilterFieldConfig,
  getDefaultQuickFilter,
  getStrategyFilterConfig,
  PRODUCT_PROMOTION_FILTER_CONFIG,
  QUICK_FILTER,
  QUICK_FILTER_INCENTIVE,
  type RestFilter,
  type TabKey,
} from './listFilter';
import {ProjectList} from './ProjectList';
import {QuickFilterBar} from './QuickFilterBar';

type ProjectListPanelProps = {
  /** A `PROJECT_CATEGORY`. */
  category: number;
  showMoreFilter?: boolean;
  /** The initial filters count only when the panel is first shown. */
  initialQuickFilter?: Chip['value'] | undefined;
  initialRestFilter?: RestFilter;
  renderRefreshHeader?: () => ReactNode;
  /** Set if the panel is a tab of the cultivation list. */
  tabKey?: TabKey;
};

const {SPECIAL_PROJECT, CULTIVATE, PRODUCT_PROMOTION, INCENTIVE} = PROJECT_CATEGORY;

function chipsOf(category: number, tabKey: TabKey | undefined, enums: EnumLists): readonly Chip[] {
  if (category === PRODUCT_PROMOTION)
    return (enums['PRIORITY'] ?? []).map(({code, desc}) => ({value: code, label: desc}));
  if (category === INCENTIVE) return QUICK_FILTER_INCENTIVE;
  return tabKey === 'INDUSTRY_SHALONG' ? QUICK_FILTER : QUICK_FILTER.slice(0, 3);
}

const moreFilters: Readonly<Record<number, (enums: EnumLists) => readonly FilterFieldConfig[]>> = {
  [CULTIVATE]: () => CULTIVATE_FILTER_CONFIG,
  [PRODUCT_PROMOTION]: () => PRODUCT_PROMOTION_FILTER_CONFIG,
  [SPECIAL_PROJECT]: enums => getStrategyFilterConfig(enums['SPECIAL_TAG']),
};

const nothing: RestFilter = {};

/** The projects of one category, and above them their filters. */
export function ProjectListPanel({
  category,
  showMoreFilter = true,
  initialQuickFilter = getDefaultQuickFilter(category),
  initialRestFilter = nothing,
  renderRefreshHeader,
  tabKey,
}: ProjectListPanelProps) {
  const {planningEnums} = usePlanningContext();
  const [quickFilter, setQuickFilter] = useState(initialQuickFilter);
  const [restFilter, setRestFilter] = useState(initialRestFilter);
  const today = useToday();
  const filter = useMemo(
    () => convertListReqFilter({category, quickFilter, restFilter, today}),
    [category, quickFilter, restFilter, today],
  );

  const report = useEffectEvent((chosen: Chip['value']) =>
    projectListEvents.collectListFilterCk(category, chosen),
  );
  useEffect(() => {
    if (quickFilter !== undefined) report(quickFilter);
  }, [quickFilter]);

  const config = showMoreFilter ? moreFilters[category]?.(planningEnums) : undefined;
  return (
    <View style={styles.fill}>
      <QuickFilterBar
        dataSource={chipsOf(category, tabKey, planningEnums)}
        value={quickFilter}
        onValueChange={setQuickFilter}
        extra={config && <FilterDropdown config={config} value={restFilter} onConfirm={setRestFilter} />}
      />
      <ProjectList filter={filter} showCategoryLabel={false} renderRefreshHeader={renderRefreshHeader} />
    </View>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});
