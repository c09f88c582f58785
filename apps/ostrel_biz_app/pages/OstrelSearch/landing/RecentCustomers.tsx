import appEventBus from '@library/core/eventBus';
import {StatusTag} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';
import type {RecentCustomerItem} from '../searchApi';
import {customerStatusMap} from '../../../components/statusColors';
import {collectRecentCustomerExposure, collectRecentCustomerPress} from '../tracking';
import {Section} from './Section';
import {SectionRow} from './SectionRow';

const otherStatus = {backgroundColor: colors.primary_1, color: colors.grey_10};

export const RecentCustomers = ({customers}: {customers: readonly RecentCustomerItem[]}) => (
  <Section title="近期客户">
    {customers.map(({customerId, name, status}) => (
      <SectionRow
        key={customerId}
        name={name}
        onShown={() => void collectRecentCustomerExposure(customerId)}
        onPress={() => {
          void collectRecentCustomerPress(customerId);
          const params = {customer_id: customerId};
          appEventBus.appNavigate({appKey: 'crm', routeName: 'CustomerDetail', params});
        }}
      >
        <StatusTag
          text={status}
          table={customerStatusMap}
          fallback={otherStatus}
          style={styles.tag}
          textStyle={styles.text}
        />
      </SectionRow>
    ))}
  </Section>
);

const styles = StyleSheet.create({
  tag: {alignSelf: 'center', width: 56, paddingHorizontal: 0, paddingVertical: 3, borderRadius: 2},
  text: {fontSize: 10, lineHeight: 14, textAlign: 'center'},
});
