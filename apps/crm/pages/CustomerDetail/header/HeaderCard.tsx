import {CustomerTags, InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Card, colors, Divider, fonts, View} from 'vantel';
import type {CrmCustomerInfo, CustomerId} from '../../../api/customers';
import {CopyText} from '../../../components/CopyText';
import {cardLooks} from '../../../components/looks';
import {ValueText} from '../../../components/ValueText';
import type {CollectOperation} from '../../../events';
import {ApprovalStatusBar} from './ApprovalStatusBar';
import {ContactCallButton} from './ContactCallButton';
import {FollowToggle} from './FollowToggle';
import {SalesInfo} from './SalesInfo';

export type HeaderCardProps = {
  customer: CrmCustomerInfo;
  customerId: CustomerId;
  collectFuncOperate: CollectOperation;
  onCancelFocus?: () => void;
};

const contentInfoOf = ({customer_id, create_time, sales}: CrmCustomerInfo) => [
  {label: '客户ID：', value: customer_id && <CopyText text={customer_id} color={colors.grey_8} />},
  {label: '创建时间：', value: create_time},
  {label: '跟进销售：', value: sales?.length ? <SalesInfo sales={sales} /> : undefined},
];

/** The customer's name, salespeople and approval. */
export const HeaderCard = ({customer, customerId, collectFuncOperate, onCancelFocus}: HeaderCardProps) => (
  <Card style={cardLooks.card}>
    <View style={styles.header}>
      <ValueText selectable value={customer.customer_name} style={[cardLooks.title, styles.headerTitle]} />
      <FollowToggle customerId={customerId} onCancelFocus={onCancelFocus} />
    </View>
    <CustomerTags
      status={customer.customer_status}
      tag={customer.tag_list?.find(Boolean)}
      type={customer.customer_type}
      isUnbound={customer.is_bind_account === false}
    />
    <View style={styles.contentInfo}>
      <InfoRows
        rows={contentInfoOf(customer)}
        labelWidth={71}
        gap={4}
        style={styles.rows}
        labelStyle={styles.text}
        valueStyle={[styles.text, styles.value]}
      />
      <ContactCallButton customerId={customerId} collectFuncOperate={collectFuncOperate} />
    </View>
    <Divider />
    <ApprovalStatusBar
      customerId={customerId}
      approvalStatus={customer.approval_status_name}
      collectFuncOperate={collectFuncOperate}
    />
  </Card>
);

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'flex-start', gap: 10, marginBottom: 5},
  headerTitle: {flex: 1},
  contentInfo: {flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 3, marginBottom: 14},
  rows: {flex: 1},
  text: fonts.h6,
  value: {color: colors.grey_10},
});
