import type {PagedRows} from '@library/shared/data';
import type {ComponentProps} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {LoadingStatus, Placeholder, RefreshList, View} from 'vantel';
import type {FetchPageResult} from 'vantel/inner';
import type {DailyReportListItem} from './model';
import {roomForButton} from './NewReportButton';

type ReportListProps = Pick<
  ComponentProps<typeof RefreshList<DailyReportListItem>>,
  'renderItem' | 'renderHeader' | 'onScroll'
> & {
  reports: PagedRows<DailyReportListItem, FetchPageResult<DailyReportListItem>>;
  /** Leaves room at its end for the button "新建日报". */
  isUnderButton?: boolean;
};

const Gap = () => <View style={styles.gap} />;

/** Cards of reports, or the list's state as long as there are none. */
export function ReportList({reports: {rows, paging}, isUnderButton = true, ...list}: ReportListProps) {
  const {height} = useWindowDimensions();
  return (
    <RefreshList
      {...list}
      data={rows}
      paging={paging}
      keyExtractor={({reportId}) => String(reportId)}
      renderItemSeparator={Gap}
      renderPlaceholder={status =>
        status === LoadingStatus.AllLoaded ? <Placeholder title="暂无日报" /> : undefined
      }
      contentStyle={[styles.content, isUnderButton && {paddingBottom: roomForButton(height)}]}
    />
  );
}

const styles = StyleSheet.create({gap: {height: 12}, content: {paddingHorizontal: 12, paddingTop: 12}});
