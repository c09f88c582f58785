import {Container} from '@library/components';
import {useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Switch, Text, type Theme, useTheme, View} from 'vantel';
import {OPERATIONS} from '../constants';
import {useImService} from '../im/ImService';
import {useToggle} from './useToggle';

export function ServiceMessageSetting() {
  const looks = useTheme(settingLooks);
  const service = useImService();
  const [conversation] = useState(useRouteParams<'ostrel_app', 'ServiceMessageSetting'>());
  const [account] = useState(() => service.getServiceAccountByConversation(conversation));
  const {id, isStickOnTop, isMuted} = conversation;
  const pin = useToggle(!!isStickOnTop, {
    change: isOn => service.stickConversation(id, isOn),
    failure: '会话置顶状态设置失败',
    position: 'ServiceMessageSetting.toggleStickOnTop',
  });
  const mute = useToggle(!!isMuted, {
    change: isOn => service.muteConversation(id, isOn),
    failure: '免打扰状态设置失败',
    position: 'ServiceMessageSetting.toggleMute',
  });
  const subscribe = useToggle(!!account?.isSubscribe, {
    change: isOn => service.changeServiceSubscribe(conversation, isOn),
    failure: '服务号订阅状态设置失败',
    position: 'ServiceMessageSetting.toggleSubscribe',
  });
  const rows = [
    {label: '置顶', ...pin},
    {label: '消息免打扰', ...mute},
    {label: '订阅服务号', ...subscribe, disabled: account?.name === OPERATIONS},
  ];
  return (
    <Container title="服务号消息设置">
      <View style={looks.rows}>
        {rows.map(({label, ...state}, at) => (
          <View key={label} style={[looks.row, at > 0 && looks.line]}>
            <Text style={looks.label}>{label}</Text>
            <Switch {...state} />
          </View>
        ))}
      </View>
    </Container>
  );
}

const settingLooks = (theme: Theme) =>
  StyleSheet.create({
    rows: {marginTop: 10, paddingHorizontal: 16, backgroundColor: theme.color_bg_white},
    row: {height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.color_divider_line},
    label: {color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
