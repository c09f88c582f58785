import {ExpandableText, InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Card, colors, Text} from 'vantel';
import type {CrmCustomerInfo} from '../../api/customers';
import {cardLooks} from '../../components/looks';

const industryOf = ({primary_industry, secondary_industry}: Partial<CrmCustomerInfo>) =>
  (primary_industry || '') + (secondary_industry ? `-${secondary_industry}` : '');

const certificateOf = ({major_customer}: Partial<CrmCustomerInfo>) => major_customer?.certificates?.[0];

/** Texts in one line, which opens to show a long list. */
const listOfTexts = (texts?: readonly string[]) =>
  texts?.length ? (
    <ExpandableText lines={1} fontSize={14} lineHeight={23} selectable>
      {texts.join('、')}
    </ExpandableText>
  ) : undefined;

const basicConfig: readonly {
  label: string;
  valueOf: (customer: Partial<CrmCustomerInfo>) => string | undefined | ReturnType<typeof listOfTexts>;
}[] = [
  {label: '证件类型', valueOf: customer => certificateOf(customer)?.certificate_type},
  {label: '证件号码', valueOf: customer => certificateOf(customer)?.certificate_id},
  {label: '主体类型', valueOf: ({major_customer}) => major_customer?.subject_type},
  {label: '行业', valueOf: industryOf},
  {label: '注册地', valueOf: ({major_customer}) => major_customer?.registry},
  {label: '客户类别', valueOf: ({customer_category}) => customer_category},
  {label: '客户类型', valueOf: ({customer_type}) => customer_type},
  {label: '客户状态', valueOf: ({customer_status}) => customer_status},
  {label: '创建人', valueOf: ({creator}) => creator},
  {label: '业务线', valueOf: ({product_lines}) => listOfTexts(product_lines)},
  {label: '集团客户类型', valueOf: ({group_customer_type_name}) => group_customer_type_name},
  {label: '品牌信息', valueOf: ({customer_brand_names}) => listOfTexts(customer_brand_names)},
  {label: '投放端', valueOf: ({app_name}) => app_name},
];

export type BasicInfoCardProps = {customerInfo?: Partial<CrmCustomerInfo>; title: string};

/** The customer's data from the registers and from its report. */
export const BasicInfoCard = ({customerInfo = {}, title}: BasicInfoCardProps) => (
  <Card style={cardLooks.card}>
    <Text style={[cardLooks.title, styles.title]}>{title}</Text>
    <InfoRows
      rows={basicConfig.map(({label, valueOf}) => ({label, value: valueOf(customerInfo)}))}
      labelStyle={styles.text}
      valueStyle={[styles.text, styles.value]}
    />
  </Card>
);

const styles = StyleSheet.create({
  title: {marginBottom: 10},
  text: {fontSize: 14, lineHeight: 23},
  value: {color: colors.grey_11},
});
