import {usePageInFront} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {clearOfFeedback} from '@library/shared/localLife';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {RefreshList, View} from 'vantel';
import {useLeadChanges} from '../../changes';
import type {Lead} from './api';
import {LeadCard} from './LeadCard';
import {LeadFilterBar} from './LeadFilterBar';
import {leadPages, noFilter} from './loadLeads';
import type {Sea} from './seas';

const PAGE_SIZE = 30;

export function LeadList({sea}: {sea: Sea}) {
  const [filter, setFilter] = useState(noFilter);
  const {check} = usePageInFront();
  const [loadPage] = useState(() => leadPages(sea, check));
  const {paging, rows} = usePagedRows<Lead>({
    request: ({page, limit}) => loadPage(filter, {pageNumber: page, pageSize: limit}),
    // At midnight some leads are lost.
    trigger: [filter, useToday()],
    refresh: useLeadChanges(),
    limit: PAGE_SIZE,
  });
  return (
    <View style={styles.list}>
      <LeadFilterBar sea={sea} value={filter} onChange={setFilter} />
      <RefreshList
        paging={paging}
        contentStyle={[styles.rows, rows.length > 0 && clearOfFeedback]}
        keyExtractor={({leadId}) => String(leadId)}
        renderItem={lead => <LeadCard sea={sea} lead={lead} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({list: {flex: 1}, rows: {paddingVertical: 10}});
