import {Container} from '@library/components';
import {useRequest} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {Avatar, Switch, Text, type Theme, useTheme, View} from 'vantel';
import {IM_DEFAULT_IMG, OPERATIONS} from '../../Message/constants';
import {type ServiceAccount, useImService} from '../../Message/im/ImService';
import {useEmitterState} from '@library/core/store';
import {useToggle} from '../../Message/service/useToggle';

function AccountRow({senderid, name, avatarUrl, isSubscribe}: ServiceAccount) {
  const looks = useTheme(subscriptionLooks);
  const service = useImService();
  const subscription = useToggle(isSubscribe === 1, {
    change: isOn => service.changeServiceSubscribe(senderid, isOn),
    position: 'MessageSubscribeSettings',
  });
  return (
    <View style={looks.row}>
      <Avatar size="sm" source={{uri: avatarUrl || IM_DEFAULT_IMG}} />
      <Text style={looks.name}>{name}</Text>
      <Switch accessibilityLabel={name} {...subscription} disabled={name === OPERATIONS} />
    </View>
  );
}

export function MessageSubscribeSettings() {
  const looks = useTheme(subscriptionLooks);
  const service = useImService();
  const accounts = useEmitterState(service.serviceAccounts$);
  const {state} = useRequest({
    request: () => service.getServiceAccounts(),
    trigger: [],
  });
  const isEmpty = accounts.size === 0;
  return (
    <Container title="消息订阅设置" useSafeFooter={false}>
      <LoadState
        {...state}
        isLoading={isEmpty && state.isLoading}
        hasFailed={isEmpty}
        failedText="获取数据失败"
        retryText="刷新"
        style={looks.middle}
      >
        <ScrollView contentContainerStyle={looks.rows}>
          {[...accounts.values()].map(account => (
            <AccountRow key={account.senderid} {...account} />
          ))}
        </ScrollView>
      </LoadState>
    </Container>
  );
}

const subscriptionLooks = (theme: Theme) =>
  StyleSheet.create({
    middle: {flex: 1},
    rows: {paddingTop: theme.margin_xxs, paddingBottom: 30},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      height: 64,
      paddingHorizontal: theme.padding_lg,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    name: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
