import type {Requested} from '@library/shared/data';
import {type Option, OptionField} from '@library/shared/pickers';
import {InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, fonts, Tag, View} from 'vantel';
import {cardLooks} from '../../components/looks';
import {ValueText} from '../../components/ValueText';
import type {GroupCustomer} from './group';

export type RelationCustomerCardProps = {
  customerInfo: GroupCustomer;
  relationTypes: Requested<readonly Option[]>;
  onChange: (customer: GroupCustomer) => void;
};

/** A customer of the group, with its relation to the others. */
export function RelationCustomerCard({customerInfo, relationTypes, onChange}: RelationCustomerCardProps) {
  const {customer_id, isCurrent, customer_name, customer_type, sale_name, department_name} = customerInfo;
  const number = (
    <View style={styles.number}>
      <ValueText value={customer_id} style={styles.text} />
      {isCurrent && <Tag>当前客户</Tag>}
    </View>
  );
  const type = (
    <OptionField
      isCentred
      placeholder="请选择关联类型"
      textStyle={styles.text}
      options={relationTypes.data}
      load={relationTypes.state}
      value={customerInfo.relation_type}
      onChange={relation_type => onChange({...customerInfo, relation_type})}
    />
  );
  return (
    <View style={cardLooks.card}>
      <InfoRows
        labelWidth={80}
        rows={[
          {label: '客户编号：', value: number},
          {label: '客户名称：', value: customer_name},
          {label: '客户类型：', value: customer_type},
          {label: '销售：', value: sale_name},
          {label: '销售团队：', value: department_name},
          {label: '关联类型：', value: type},
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  number: {flexDirection: 'row', alignItems: 'center', gap: 8},
  text: {...fonts.h6, color: colors.grey_11},
});
