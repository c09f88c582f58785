import type {PagedRows} from '@library/shared/data';
import type {ComponentProps} from 'react';
import {StyleSheet} from 'react-native';
import {LoadingStatus, Placeholder, RefreshList, View} from 'vantel';
import type {FetchPageResult} from 'vantel/inner';
import type {DailyReportListItem} from './model';

type ReportListProps = Pick<
  ComponentProps<typeof RefreshList<DailyReportListItem>>,
  'renderItem' | 'renderHeader' | 'onScroll'
> & {reports: PagedRows<DailyReportListItem, FetchPageResult<DailyReportListItem>>};

const Gap = () => <View style={styles.gap} />;

/** Cards of reports, with what stands in their place. */
export const ReportList = ({reports: {rows, paging}, ...list}: ReportListProps) => (
  <RefreshList
    {...list}
    data={rows}
    paging={paging}
    keyExtractor={({reportId}) => String(reportId)}
    renderItemSeparator={Gap}
    renderPlaceholder={status =>
      status === LoadingStatus.AllLoaded ? <Placeholder title="暂无日报" /> : undefined
    }
    contentStyle={styles.content}
  />
);

const styles = StyleSheet.create({gap: {height: 12}, content: {paddingHorizontal: 12, paddingTop: 12}});
