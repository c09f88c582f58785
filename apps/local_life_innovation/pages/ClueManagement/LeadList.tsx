import {clearOfFeedback} from '@library/shared/localLife';
import {StyleSheet} from 'react-native';
import {RefreshList, View} from 'vantel';
import {LeadCard} from './LeadCard';
import {LeadFilterBar} from './LeadFilterBar';
import type {Sea} from './seas';
import type {Leads} from './useLeads';

type LeadListProps = {sea: Sea; leads: Leads};

export const LeadList = ({sea, leads: {filter, setFilter, paging, rows}}: LeadListProps) => (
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

const styles = StyleSheet.create({list: {flex: 1}, rows: {paddingVertical: 10}});
