import {Container} from '@library/components';
import {useInFront} from '@library/core/navigation';
import {useHostSelector, useHostStore} from '@library/core/store';
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Switch, Text, type Theme, useTheme, View} from 'vantel';
import {collectToggle, toggle} from './settings';
import {actions, messagePageOf} from './slice';
import type {SettingChange} from './types';

/** The one whose page this was opened from, also after a reminder has opened another one above. */
function useOwnConversation() {
  const {dispatch} = useHostStore();
  const {isInFront} = useInFront();
  const {activeMessageClient: active} = useHostSelector(messagePageOf);
  const [own, setOwn] = useState(active);
  const isOwn = active.clientId === own.clientId;
  if (isOwn && active !== own) setOwn(active);

  const takeBack = useEffectEvent(() => {
    if (isOwn) return;
    dispatch(actions.updateActiveMessageClient(own));
    dispatch(actions.updateMessageChatLink(''));
  });
  useEffect(() => {
    if (isInFront) takeBack();
  }, [isInFront]);
  return own;
}

/** Pins and mutes the open conversation. A switch moves when the back end has agreed. */
export function MessageSettingPage() {
  const looks = useTheme(settingLooks);
  const store = useHostStore();
  const conversation = useOwnConversation();
  const change = (setType: SettingChange['setType']) => {
    collectToggle(conversation, setType);
    toggle(store, conversation, setType);
  };
  return (
    <Container title="消息设置">
      <View style={looks.rows}>
        <View style={looks.row}>
          <Text style={looks.title}>置顶</Text>
          <Switch value={!!conversation.isTop} onChange={() => change('top')} />
        </View>
        <View style={looks.line} />
        <View style={looks.row}>
          <Text style={looks.title}>消息免打扰</Text>
          <Switch value={!!conversation.isNoDisturb} onChange={() => change('ignore')} />
        </View>
      </View>
    </Container>
  );
}

const settingLooks = (theme: Theme) =>
  StyleSheet.create({
    rows: {marginTop: 10, paddingHorizontal: 16, backgroundColor: theme.color_bg_white},
    row: {height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    line: {height: StyleSheet.hairlineWidth, backgroundColor: theme.color_divider_line},
    title: {color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
