import {Container} from '@library/components';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {gatewayApi, type ReminderSetting} from '../../app/api';
import {ReminderRow} from './ReminderRow';
import {isReminderOn, reminderGroups} from './reminders';

const none: readonly ReminderSetting[] = [];

/** Switches for the app's reminders. */
export function MessageSettings() {
  const looks = useTheme(settingsLooks);
  const {state, data} = useRequest({
    request: async () => (await call(gatewayApi.getSettings, {}))?.items,
    defaultData: none,
    trigger: [],
  });
  return (
    <Container title="消息提醒设置">
      <ScrollView contentContainerStyle={looks.page}>
        <LoadState {...state}>
          {reminderGroups.map(({title, reminders}) => (
            <View key={title}>
              <Text style={looks.title}>{title}</Text>
              <View style={looks.group}>
                {reminders.map((reminder, at) => (
                  <ReminderRow
                    key={reminder.type}
                    {...reminder}
                    isFirst={at === 0}
                    wasOn={isReminderOn(data, reminder.type)}
                  />
                ))}
              </View>
            </View>
          ))}
        </LoadState>
      </ScrollView>
    </Container>
  );
}

const settingsLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {paddingBottom: 24},
    title: {
      paddingHorizontal: 16,
      paddingTop: 16,
      paddingBottom: 8,
      fontSize: theme.font_size_subContent,
      color: theme.color_text_placeholder,
    },
    group: {paddingHorizontal: 16, backgroundColor: theme.color_bg_white},
  });
