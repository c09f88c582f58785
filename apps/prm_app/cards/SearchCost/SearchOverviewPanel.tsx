import {useStoredValues} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {Scope} from '../../api/endpoints';
import type {CostFilters} from '../../api/options';
import type {DeptPath} from '../../components/home/departments';
import {PerspectiveSwitch, type SupportedPerspective} from '../../components/widgets/PerspectiveSwitch';
import type {Place} from '../../events';
import {SearchOverviewTable} from './SearchOverviewTable';
import {SearchTrendChart} from './SearchTrendChart';

export type SearchPanelProps = {card: Place; query: Scope & CostFilters; departmentList: DeptPath};

const defaults: {perspective: SupportedPerspective; highLevel: boolean; sameLevel: boolean} = {
  perspective: 'chart',
  highLevel: false,
  sameLevel: false,
};

/** The course of the costs, as a chart or in a few sums. */
export function SearchOverviewPanel({card, query, departmentList}: SearchPanelProps) {
  const looks = useTheme(panelLooks);
  const {values, change} = useStoredValues('prm_app_SEARCH_COST_ALL', defaults);
  if (!values) return null;
  const isTable = values.perspective === 'table';
  return (
    <>
      <View style={looks.head}>
        <Text style={looks.title}>波动趋势</Text>
        <PerspectiveSwitch
          value={isTable ? 'table' : 'chart'}
          onChange={perspective => change({perspective})}
          place={card}
        />
      </View>
      {isTable ? (
        <SearchOverviewTable query={query} />
      ) : (
        <SearchTrendChart
          card={card}
          query={query}
          departmentList={departmentList}
          compared={values}
          onCompared={changes => void change(changes)}
        />
      )}
    </>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8},
    title: {fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
