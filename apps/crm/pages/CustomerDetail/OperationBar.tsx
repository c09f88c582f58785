import {usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {BackendFailure, call} from '@library/shared/http';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Dialog, Icon, type IconName, Text, Toast, View} from 'vantel';
import {customerApi, type CustomerId} from '../../api/customers';
import {customersChanged} from '../../api/changes';

type ItemProps = {icon: IconName; text: string; disabled?: boolean; onPress: () => void};

function Item({icon, text, disabled = false, onPress}: ItemProps) {
  const color = disabled ? colors.grey_7 : colors.grey_11;
  return (
    <Pressable accessibilityRole="button" disabled={disabled} style={styles.item} onPress={onPress}>
      <Icon name={icon} size={18} color={color} />
      <Text style={[styles.text, {color}]}>{text}</Text>
    </Pressable>
  );
}

export type OperationBarProps = {customerId: CustomerId; status?: string};

export function OperationBar({customerId, status}: OperationBarProps) {
  const {navigateNext} = usePageNavigation<'crm'>();
  const [abandon, isAbandoning] = useOneAtATime(async () => {
    try {
      await call(customerApi.abandonCustomer, {customer_id: customerId}, {changes: customersChanged});
      Toast.success('作废成功');
    } catch (error) {
      // The request has shown a toast.
      if (!(error instanceof BackendFailure)) throw error;
    }
  });
  return (
    <View style={styles.bar}>
      <Item
        icon="edit-pan"
        text="编辑"
        onPress={() => navigateNext({routeName: 'CustomerAdd', params: {customer_id: customerId}})}
      />
      <Item
        icon="trash"
        text="作废"
        disabled={isAbandoning || status === '已作废'}
        onPress={() => Dialog.confirm({content: '确认作废该客户？', onOk: () => void abandon()})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    boxShadow: '0 -2px 8px rgba(52, 51, 59, 0.06)',
  },
  item: {flex: 1, alignItems: 'center', gap: 2, paddingVertical: 10},
  text: {fontSize: 10, lineHeight: 14},
});
