import {Container} from '@library/components';
import {useDeepCompareMemo} from '@library/shared/data';
import {useMemo, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Tabs, View} from 'vantel';
import {type DeptState, SpecialProjectDeptContext} from '../../hooks/kaHooks';
import {
  convertSearchFilter,
  type CustomerFilterValue,
  getDefaultFilterDate,
} from '../../projects/model/customerFilter';
import {showsEnrollTabs} from '../../projects/model/enrolment';
import {getDefaultFilterCustomerItemType} from '../../projects/model/granularity';
import {indexesFor} from '../../projects/model/indexes';
import {ProjectDetailContext, TABS} from '../../projects/model/ProjectDetailContext';
import {ProjectAttachments} from './attachments/ProjectAttachments';
import {CustomerData} from './customers/CustomerData';
import {FilteredData} from './customers/FilteredData';
import {withShownFilters} from './customers/filterBar/moreFilters';
import {DataTools} from './customers/tools/DataTools';
import {useDataDesc} from './customers/tools/useDataDesc';
import {useDeptCache} from './data/useDeptCache';
import {useIndexTargetOverview} from './data/useIndexTargetOverview';
import type {LoadedProject} from './data/useProject';
import type {useProjectIndexList} from './data/useProjectIndexList';
import type {useProjectIssueList} from './data/useProjectIssueList';
import {useProjectHeaderActions} from './header/useProjectHeaderActions';
import {ProjectIndexPanel} from './indexes/ProjectIndexPanel';
import {ProjectInfo} from './info/ProjectInfo';
import {MissingParts} from './MissingParts';

type ProjectBodyProps = LoadedProject & {
  /** The height of the area below the header. */
  containerHeight: number;
  depts: DeptState;
  indexes: ReturnType<typeof useProjectIndexList>;
  issues: ReturnType<typeof useProjectIssueList>;
};

const firstFilter = ({detailInfo, indexTargetList}: LoadedProject): CustomerFilterValue => ({
  projectId: detailInfo.id,
  category: detailInfo.category,
  activityType: detailInfo.activityType,
  customerItemType: getDefaultFilterCustomerItemType(detailInfo),
  date: getDefaultFilterDate(detailInfo, indexTargetList),
});

/** One filter for all sections, so that all show the same customers and days. */
export function ProjectBody({
  detailInfo,
  indexTargetList,
  containerHeight,
  depts,
  indexes,
  issues,
}: ProjectBodyProps) {
  const [filterValue, setFilterValue] = useState(() => firstFilter({detailInfo, indexTargetList}));
  const [activeTab, setActiveTab] = useState<string>(TABS.CUSTOMER_DATA);
  useDeptCache({filterValue, setFilterValue});

  const {customerItemType} = filterValue;
  const {customerItemType: base} = detailInfo;
  const indexList = useMemo(
    () => indexesFor(indexes.indexList, {base, shown: customerItemType}),
    [indexes.indexList, base, customerItemType],
  );
  const hasEnrollTabs = showsEnrollTabs(detailInfo, issues.enrollIssue, filterValue);
  const searchFilter = useDeepCompareMemo(
    convertSearchFilter(withShownFilters(filterValue, indexList), hasEnrollTabs),
  );
  const context = useMemo(() => ({detailInfo, searchFilter, ...issues}), [detailInfo, searchFilter, issues]);
  const targets = useIndexTargetOverview(searchFilter, detailInfo);
  const {isLike, rightNodeModal, ...header} = useProjectHeaderActions(detailInfo);

  const {deptDict} = depts;
  const notes = useDataDesc({detailInfo, indexList, filterValue, searchFilter, deptDict});

  const filter = {
    value: filterValue,
    onValueChange: setFilterValue,
    activeTab,
    projectRelateCustomerItemType: base,
    indexList,
  };
  const enrolment = {detailInfo, hasEnrollTabs, filterValue, setFilterValue};
  const scopeOf = (tab: string) => ({
    filter: {...filter, isCovered: tab !== activeTab},
    depts,
    indexLoading: indexes.indexLoading,
  });
  const tabs = [
    {
      tabKey: TABS.CUSTOMER_DATA,
      title: '客户数据',
      screen: (
        <FilteredData {...scopeOf(TABS.CUSTOMER_DATA)}>
          <MissingParts parts={[indexes, issues]} />
          <CustomerData
            enrolment={enrolment}
            indexList={indexList}
            ownIndexList={indexesFor(indexes.indexList, {base, shown: base})}
            notes={notes.ListDataDescBtn}
            onNotes={notes.setIncentiveDataDescList}
          />
        </FilteredData>
      ),
    },
    {
      tabKey: TABS.INDEX_CARD,
      title: '指标数据',
      screen: (
        <FilteredData {...scopeOf(TABS.INDEX_CARD)}>
          <DataTools {...enrolment}>{notes.DataDescBtn}</DataTools>
          <ProjectIndexPanel
            indexList={indexList}
            {...targets}
            onRetry={indexes.hasFailed ? indexes.reload : undefined}
          />
        </FilteredData>
      ),
    },
    {
      tabKey: TABS.ATTACHMENT,
      title: '相关文档',
      screen: <ProjectAttachments projectId={detailInfo.id} useCard={false} />,
    },
  ];
  return (
    <SpecialProjectDeptContext.Provider value={depts}>
      <ProjectDetailContext.Provider value={context}>
        <Container useBackHeader headerProps={{title: detailInfo.name, ...header}}>
          <ScrollView contentContainerStyle={styles.page}>
            <ProjectInfo detailInfo={{...detailInfo, markFlag: isLike}} />
            <View style={[styles.tabs, {flexBasis: Math.min(LEAST_TABS, containerHeight)}]}>
              <Tabs
                data={tabs}
                initialPage={TABS.CUSTOMER_DATA}
                tabBarAlign="left"
                useGesture={false}
                lazy
                onTabChange={(_tab, key) => setActiveTab(String(key))}
              />
            </View>
          </ScrollView>
          {rightNodeModal}
        </Container>
      </ProjectDetailContext.Provider>
    </SpecialProjectDeptContext.Provider>
  );
}

/** The least height of the tabs, also on a low screen with the information above them unfolded. */
const LEAST_TABS = 480;

const styles = StyleSheet.create({
  page: {flexGrow: 1},
  tabs: {flexGrow: 1, flexShrink: 0},
});
