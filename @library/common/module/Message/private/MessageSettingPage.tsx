import {Container} from '@library/components';
import {useHostSelector, useHostStore} from '@library/core/store';
import {StyleSheet} from 'react-native';
import {Switch, Text, type Theme, useTheme, View} from 'vantel';
import {collectToggle, toggle} from './settings';
import {messagePageOf} from './slice';
import type {SettingChange} from './types';

/** Pins and mutes the open conversation. A switch moves when the back end has agreed. */
export function MessageSettingPage() {
  const looks = useTheme(settingLooks);
  const store = useHostStore();
  const {activeMessageClient: conversation} = useHostSelector(messagePageOf);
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
