import {copyText} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {useToday} from '@library/core/today';
import {StatusTag, type TagColors} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {customerStatusMap, customerTagMap} from '../../components/statusColors';
import {type CompanyCustomerRow, CustomerKind} from './companyApi';
import {formatCreateDate} from './companyTexts';
import {CopyIcon} from './marks';
import {OtherOwner, OwnCustomer} from './Owner';
import {collectCopy} from './tracking';

const orange: TagColors = {backgroundColor: colors.warning_1, color: colors.warning_6};
const grey: TagColors = {backgroundColor: colors.grey_1, color: colors.grey_10};
const plain: TagColors = {backgroundColor: 'transparent', color: colors.grey_11};

type CustomerCardProps = {customer: CompanyCustomerRow; customerType: CustomerKind; companyName: string};

export function CustomerCard({customer, customerType, companyName}: CustomerCardProps) {
  const {id, typeAndWhiteListAndTags, businessCategorys, industrys, bindAdvertiser, status} = customer;
  const {type, customerTags, saleInfo} = typeAndWhiteListAndTags ?? {};
  const kind = customerType === CustomerKind.Agent ? customer.agentCategory : type?.[0];
  // Draws the age anew at midnight, which the list doesn't do.
  useToday();
  const age = formatCreateDate(customer.createDate);
  const copy = () => {
    void collectCopy(id, companyName);
    void copyText(`${companyName} ${id}`, '已复制公司名和客户ID到剪贴板');
  };

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.id}>{id}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="复制公司名和客户ID"
          hitSlop={10}
          onPress={copy}
        >
          <CopyIcon />
        </Pressable>
        <View style={styles.space} />
        <StatusTag text={customerTags?.[0]} table={customerTagMap} fallback={plain} />
        <StatusTag text={status} table={customerStatusMap} fallback={plain} />
      </View>
      <View style={styles.chips}>
        <StatusTag text={kind} fallback={orange} />
        <StatusTag text={industrys} fallback={grey} />
        <StatusTag text={bindAdvertiser ? '已绑定广告主' : '未绑定广告主'} fallback={grey} />
      </View>
      {age !== '' && <Text style={styles.text}>报备时间: {age}</Text>}
      {!!businessCategorys && <Text style={styles.text}>业务线：{businessCategorys}</Text>}
      {customer.crmAuth === 1 && userInstance.isKALikeRole() ? (
        <OwnCustomer id={id} />
      ) : (
        saleInfo?.name && (
          <OtherOwner
            name={saleInfo.name}
            employeeId={customer.salesId}
            department={saleInfo.departmentName}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {padding: 16, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.white},
  head: {flexDirection: 'row', alignItems: 'center', gap: 6},
  id: {...fonts.h3, fontWeight: '600', color: colors.grey_11},
  space: {flex: 1},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginVertical: 8},
  text: {fontSize: 13, lineHeight: 22, color: colors.grey_10},
});
