import {Clipboard} from '@library/common/nativeServices';
import {StatusTag, type TagColors} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, Toast, View} from 'vantel';
import type {FollowedCustomer} from './followedApi';

const orange: TagColors = {backgroundColor: colors.warning_1, color: colors.warning_6};
const red: TagColors = {backgroundColor: colors.danger_1, color: colors.danger_6};
const green: TagColors = {backgroundColor: colors.success_1, color: colors.success_6};
const defaultStyle: TagColors = {backgroundColor: colors.grey_1, color: colors.grey_10};

const CUSTOMER_STATUS_MAP = {审批中: orange, 已作废: defaultStyle, 未提交审批: red, 审批通过: green};
const CUSTOMER_TAG_STATUS = {存量客户: green, 失效客户: defaultStyle, 无投放客户: orange};
const UNBOUND = '未绑定广告主';

const copyId = (id: number | string) =>
  void Clipboard.setString(String(id)).then(
    () => Toast.success('已复制客户ID到剪贴板'),
    () => Toast.error('复制失败'),
  );

type FollowedCustomerCardProps = {customer: FollowedCustomer; onPress: () => void};

export function FollowedCustomerCard({customer, onPress}: FollowedCustomerCardProps) {
  const {id, name, customerStatus, customerTag, customerType, hasBindAdvertiser, time} = customer;
  const tags = [
    {text: customerStatus, table: CUSTOMER_STATUS_MAP},
    {text: customerTag, table: CUSTOMER_TAG_STATUS},
    {text: customerType, table: {}},
    {text: hasBindAdvertiser === UNBOUND ? UNBOUND : '', table: {}},
  ];
  return (
    <Pressable disabled={!id} style={styles.card} onPress={onPress}>
      <Text style={styles.name}>{name}</Text>
      <View style={styles.tags}>
        {tags.map((tag, at) => (
          <StatusTag key={at} {...tag} fallback={defaultStyle} />
        ))}
      </View>
      <View style={styles.line}>
        <Text style={styles.information}>客户ID:{id || '--'}</Text>
        {!!id && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="复制客户ID"
            hitSlop={10}
            onPress={() => copyId(id)}
          >
            <Icon name="copy" size={12} color={colors.grey_8} />
          </Pressable>
        )}
      </View>
      <Text style={styles.information}>关注时间:{time || '--'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {padding: 16, borderRadius: 8, backgroundColor: colors.white},
  name: {fontSize: 15, lineHeight: 23, fontWeight: '500', color: colors.grey_11},
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6, marginBottom: 8},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  information: {fontSize: 13, lineHeight: 22, color: colors.grey_9},
});
