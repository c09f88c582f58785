import {copyText} from '@library/common/nativeServices';
import {CustomerTags} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import type {FollowedCustomer} from './followedApi';

const UNBOUND = '未绑定广告主';

type FollowedCustomerCardProps = {customer: FollowedCustomer; onPress: () => void};

export function FollowedCustomerCard({customer, onPress}: FollowedCustomerCardProps) {
  const {id, name, customerStatus, customerTag, customerType, hasBindAdvertiser, time} = customer;
  return (
    <Pressable disabled={!id} style={styles.card} onPress={onPress}>
      <Text style={styles.name}>{name}</Text>
      <CustomerTags
        status={customerStatus}
        tag={customerTag}
        type={customerType}
        isUnbound={hasBindAdvertiser === UNBOUND}
        style={styles.tags}
      />
      <View style={styles.line}>
        <Text style={styles.information}>客户ID:{id || '--'}</Text>
        {!!id && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="复制客户ID"
            hitSlop={10}
            onPress={() => void copyText(String(id), '已复制客户ID到剪贴板')}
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
  name: {...fonts.h4, fontWeight: '500', color: colors.grey_11},
  tags: {marginTop: 6, marginBottom: 8},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  information: {fontSize: 13, lineHeight: 22, color: colors.grey_9},
});
