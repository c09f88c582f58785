import type {Id} from '@library/core/id';
import appEventBus from '@library/core/eventBus';
import {LinearGradient} from '@library/common/nativeServices';
import {openChat} from '@library/shared/people';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import {OwnCustomerMark} from './marks';
import {collectEnterMyClient} from './tracking';

/** Opens the user's own customer in the CRM. */
export function OwnCustomer({id}: {id: Id}) {
  const open = () => {
    void collectEnterMyClient(id);
    appEventBus.appNavigate({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: id}});
  };
  return (
    <Pressable accessibilityRole="button" style={styles.own} onPress={open}>
      <LinearGradient
        colors={['#FDF7EF', 'transparent']}
        start={{x: 0, y: 0.5}}
        end={{x: 1, y: 0.5}}
        style={styles.shade}
      >
        <OwnCustomerMark />
        <Text style={styles.more}>查看详情</Text>
        <Icon name="right" size={12} color={colors.grey_9} />
      </LinearGradient>
    </Pressable>
  );
}

type OtherOwnerProps = {name: string; employeeId?: Id; department?: string};

/** The salesperson whose customer it is, and a chat with him. */
export const OtherOwner = ({name, employeeId = '', department}: OtherOwnerProps) => (
  <View style={styles.other}>
    <View style={styles.line}>
      <Text style={styles.owner}>
        客户归属：{name}({employeeId})
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`联系${name}`}
        hitSlop={8}
        style={styles.chat}
        onPress={() => void openChat(employeeId)}
      >
        <Icon name="message-circle" size={16} color={colors.primary_6} />
        <Icon name="right" size={10} color={colors.primary_6} />
      </Pressable>
    </View>
    {!!department && <Text style={styles.department}>{department}</Text>}
  </View>
);

const styles = StyleSheet.create({
  own: {marginTop: 12, marginHorizontal: -16, marginBottom: -16},
  shade: {flexDirection: 'row', alignItems: 'center', gap: 2, height: 46, paddingHorizontal: 16},
  more: {flex: 1, fontSize: 13, textAlign: 'right', color: colors.grey_10},
  other: {
    marginTop: 10,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.grey_4,
  },
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  owner: {flexShrink: 1, fontSize: 13, lineHeight: 22, color: colors.grey_11},
  chat: {flexDirection: 'row', alignItems: 'center', gap: 2},
  department: {...fonts.h7, color: colors.grey_9},
});
