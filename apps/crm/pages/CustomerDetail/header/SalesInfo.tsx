import {InfoRows} from '@library/shared/ui';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import type {CrmSale} from '../../../api/customers';
import {SearchDrawer, wholeScreen} from '../../../components/SearchDrawer';

const SaleName = ({sale_name, sale_id}: CrmSale) => (
  <Text selectable style={[styles.text, styles.name]}>
    {sale_name}（{sale_id}）
  </Text>
);

/** The customer's salespeople. A tap shows their details. */
export function SalesInfo({sales}: {sales: readonly CrmSale[]}) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Text accessibilityRole="button" style={styles.names} onPress={() => setOpen(true)}>
        {sales.map(({sale_name}) => sale_name).join('、')}
      </Text>
      <SearchDrawer visible={isOpen} title="销售信息" height={wholeScreen} onClose={() => setOpen(false)}>
        <ScrollView contentContainerStyle={styles.list}>
          {sales.map(sale => (
            <View key={sale.sale_id}>
              <InfoRows
                rows={[
                  {label: '销售姓名：', value: <SaleName {...sale} />},
                  {label: '部门：', value: sale.department_name},
                  {label: '邮箱：', value: sale.sale_email},
                ]}
                labelWidth={75}
                gap={6}
                labelStyle={styles.text}
                valueStyle={styles.text}
              />
            </View>
          ))}
        </ScrollView>
      </SearchDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  names: {...fonts.h6, color: colors.primary_6},
  list: {gap: 20, padding: 16},
  text: fonts.h5,
  name: {fontWeight: '500', color: colors.grey_11},
});
