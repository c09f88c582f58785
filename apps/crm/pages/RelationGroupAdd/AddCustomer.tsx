import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {BackendFailure, call} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, colors, Dialog, TextInput, View} from 'vantel';
import {reportApi} from '../../api/report';
import type {GroupCustomer} from './group';

type AddCustomerProps = {
  customers: readonly GroupCustomer[];
  onFound: (customer: GroupCustomer) => void;
};

/** Adds a customer to the group by its number. */
export function AddCustomer({customers, onFound}: AddCustomerProps) {
  const [typed, setTyped] = useState('');
  const {check: isInFront} = usePageInFront();
  const refuse = (content: string) => void (isInFront() && Dialog.alert({content}));
  const [add, isAdding] = useOneAtATime(async () => {
    const customer_id = typed.trim();
    if (customers.some(customer => String(customer.customer_id) === customer_id)) {
      return refuse('同一关联组内存在重复客户, 请重新选择');
    }
    try {
      const found = await call(reportApi.queryRelationGroupCustomer, {customer_id, relation_group_type: 1});
      if (!found?.customer_id) return refuse('未查出到客户，请重新输入客户编号搜索');
      const {relation_group_name, customer_type_name, ...customer} = found;
      if (relation_group_name) {
        return refuse(`客户编号${customer_id}，已经在“${relation_group_name}”关联组中了，无法添加关联`);
      }
      onFound({...customer, customer_type: customer_type_name});
      setTyped('');
    } catch (error) {
      // The request has shown a toast.
      if (!(error instanceof BackendFailure)) throw error;
    }
  });
  return (
    <View style={styles.row}>
      <TextInput
        placeholder="请输入客户编号"
        keyboardType="number-pad"
        value={typed}
        style={styles.input}
        disabled={isAdding}
        onChange={setTyped}
      />
      <Button
        size="sm"
        type="outline"
        title="添加客户"
        loading={isAdding}
        disabled={typed.trim() === ''}
        onPress={() => void add()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 12,
    marginVertical: 5,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  input: {flex: 1},
});
