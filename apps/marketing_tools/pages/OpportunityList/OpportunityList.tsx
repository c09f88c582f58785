import {TabPage} from '@library/components';
import {usePagedRows, withoutRepeats} from '@library/shared/data';
import {useCallback, useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {LoadingStatus, RefreshList} from 'vantel';
import {customerEvents} from '../../analytics/customerEvents';
import {CLICK_CONTACT_CUSTOMER} from '../../analytics/radarEvents';
import {API} from '../../api';
import {useContact} from '../../customers/contact/useContact';
import type {ToolkitOpportunity} from '../../customers/types';
import {store, type ToolkitState} from '../../store';
import {useChangesOf} from '../../store/changes';
import {pageOf, prepareContact} from '../../store/customers';
import {PrivateLibraryActions} from '../../store/privateLibrary';
import {NoCustomers} from '../../tracks/notices';
import {OpportunityCard} from './OpportunityCard';

const idOf = ({opportunityId}: ToolkitOpportunity) => String(opportunityId);
const keep = (rows: readonly ToolkitOpportunity[]) =>
  store.dispatch(PrivateLibraryActions.receiveOpportunityList(rows));

/** The user's opportunities: companies that he works on. */
export function OpportunityList() {
  const rows = useSelector(({privateLibrary}: ToolkitState) => privateLibrary.opportunityList);
  const list = usePagedRows<ToolkitOpportunity>({
    request: ({page, limit}) => pageOf(API.getOpportunityList, {page, limit}),
    trigger: [],
    refresh: useChangesOf('opportunities'),
    limit: 10,
    held: {rows, keep},
  });
  useEffect(() => void prepareContact(), []);
  const {contact, contactSheets} = useContact();
  const contactCustomer = useCallback(
    ({opportunityId, wechatNumber, clueContactInfos}: ToolkitOpportunity) => {
      const tell = (kind: string) => customerEvents.collectInOpportunityDetail(kind, opportunityId);
      tell(CLICK_CONTACT_CUSTOMER);
      contact({name: wechatNumber, phones: clueContactInfos, onChosen: tell});
    },
    [contact],
  );
  return (
    <TabPage name="marketing_tools&OpportunityList" title="商机">
      <RefreshList
        paging={list.paging}
        data={withoutRepeats(rows, idOf)}
        keyExtractor={idOf}
        contentStyle={styles.content}
        renderItem={opportunity => <OpportunityCard data={opportunity} onContact={contactCustomer} />}
        renderPlaceholder={status =>
          status === LoadingStatus.AllLoaded && <NoCustomers title="暂无商机" onRefresh={list.startOver} />
        }
      />
      {contactSheets}
    </TabPage>
  );
}

const styles = StyleSheet.create({content: {padding: 12}});
