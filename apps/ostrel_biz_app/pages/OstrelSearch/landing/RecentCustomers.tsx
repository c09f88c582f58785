import appEventBus from '@library/core/eventBus';
import {StyleSheet} from 'react-native';
import {colors, Text} from 'vantel';
import type {RecentCustomerItem} from '../searchApi';
import {customerStatusMap} from '../statusColors';
import {collectRecentCustomerExposure, collectRecentCustomerPress} from '../tracking';
import {Section} from './Section';
import {SectionRow} from './SectionRow';

const OTHER_STATUS = {bgColor: colors.primary_1, color: colors.grey_10};

function StatusTag({status}: {status: string}) {
  const {bgColor, color} = customerStatusMap[status] ?? OTHER_STATUS;
  return (
    <Text numberOfLines={1} style={[styles.tag, {backgroundColor: bgColor, color}]}>
      {status}
    </Text>
  );
}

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
        <StatusTag status={status} />
      </SectionRow>
    ))}
  </Section>
);

const styles = StyleSheet.create({
  tag: {width: 56, paddingVertical: 3, borderRadius: 2, fontSize: 10, textAlign: 'center'},
});
