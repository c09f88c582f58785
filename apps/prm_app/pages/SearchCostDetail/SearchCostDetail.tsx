import {PageLayout} from '@library/components/PageLayout';
import {useRouteParams} from '@library/core/navigation';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {SearchDimension, searchFilters, searchTabs} from '../../api/search';
import {PeriodPicker, SelfOpSwitch} from '../../components/card/CostFilters';
import {TabBar} from '../../components/card/TabBar';
import {type DeptPath, formatDeptRequestParams, isDeptNode} from '../../components/home/departments';
import {ScopePicker} from '../../components/home/ScopePicker';
import {usePageReport} from '../../components/usePageReport';
import {SearchDetailTable} from './SearchDetailTable';

const page = {cardName: '搜索明细', cardCode: 'search_cost_detail'};

const {department, sales, group, agent, customer} = SearchDimension;
const ofDepartments = [
  {label: '部门', value: department as number},
  {label: '销售', value: sales},
];
const ofCustomers = [
  {label: '集团', value: group as number},
  {label: '代理', value: agent},
  {label: '客户', value: customer},
];

/** Who spends on search advertising, by one dimension at a time. */
export function SearchCostDetail() {
  const looks = useTheme(pageLooks);
  usePageReport(page.cardName, page.cardCode);
  const {dept, ...given} = useRouteParams<'prm_app', 'SearchCostDetail'>();
  const [roots] = useState<DeptPath>(() => (isDeptNode(dept) ? [dept] : []));
  const [scope, setScope] = useState(roots);
  const [filters, setFilters] = useState(() => searchFilters(given));
  const [dimension, setDimension] = useState(roots.length > 0 ? department : (group as number));
  const {activeTab, ...query} = filters;
  return (
    <PageLayout title={page.cardName}>
      <View style={looks.page}>
        <View style={looks.filters}>
          {roots.length > 0 && (
            <View style={looks.filter}>
              <ScopePicker
                roots={roots}
                value={scope}
                onChosen={setScope}
                place={page}
                iconColor={looks.scope.color}
                textStyle={looks.scope}
              />
            </View>
          )}
          <View style={looks.filter}>
            <PeriodPicker
              value={filters.dateDimension}
              onChange={dateDimension => setFilters(old => ({...old, dateDimension}))}
              place={page}
            />
          </View>
        </View>
        <ModeSwitch
          data={roots.length > 0 ? [...ofDepartments, ...ofCustomers] : ofCustomers}
          value={dimension}
          onChange={setDimension}
        />
        <Text style={looks.title}>明细列表</Text>
        <SelfOpSwitch
          value={filters.selfOp}
          onChange={selfOp => setFilters(old => ({...old, selfOp}))}
          place={page}
        />
        <TabBar
          data={searchTabs}
          value={activeTab}
          onChange={tab => setFilters(old => ({...old, activeTab: tab}))}
          place={page}
        />
        <SearchDetailTable
          key={activeTab}
          tab={activeTab}
          query={{...formatDeptRequestParams(scope), ...query, dimension}}
        />
      </View>
    </PageLayout>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, padding: 12, backgroundColor: theme.white},
    filters: {flexDirection: 'row', alignItems: 'center', marginBottom: 12},
    filter: {flex: 1, alignItems: 'flex-start'},
    scope: {fontSize: 12, lineHeight: 18, color: theme.grey_11},
    title: {marginVertical: 12, fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
