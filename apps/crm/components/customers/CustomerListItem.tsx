import {CustomerTags, InfoRows} from '@library/shared/ui';
import {memo} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts} from 'vantel';
import type {CrmCustomerItem} from '../../api/customers';
import {CopyText} from '../CopyText';
import {cardLooks} from '../looks';
import {ValueText} from '../ValueText';

export type CustomerListItemProps = {item: CrmCustomerItem; onPress: (item: CrmCustomerItem) => void};

/** A customer in a list. `memo` keeps the rows that are there from being drawn again with each further page. */
export const CustomerListItem = memo(function CustomerListItem({item, onPress}: CustomerListItemProps) {
  const {customer_id, customer_name, customer_status, tag_list, customer_type, is_bind_account} = item;
  return (
    // It has no role "button" because it contains a button.
    <Pressable style={cardLooks.card} onPress={() => onPress(item)}>
      <ValueText value={customer_name} selectable numberOfLines={2} style={cardLooks.title} />
      <CustomerTags
        status={customer_status}
        tag={tag_list?.[0]}
        type={customer_type}
        isUnbound={is_bind_account === false}
        style={styles.tags}
      />
      <InfoRows
        rows={[
          {
            label: '客户ID：',
            value: customer_id && <CopyText text={customer_id} color={colors.grey_8} textStyle={styles.id} />,
          },
          {label: '创建时间：', value: item.create_time},
        ]}
        labelWidth={71}
        gap={4}
        labelStyle={styles.text}
        valueStyle={styles.text}
      />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tags: {marginTop: 6, marginBottom: 8},
  text: fonts.h6,
  id: {color: colors.grey_11},
});
