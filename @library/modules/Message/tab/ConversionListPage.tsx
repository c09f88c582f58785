import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {MessageRouteKey} from '../constants';
import {NotificationTip} from '../NotificationTip';
import {useUnread} from '../unread/useUnread';
import {ConversationList} from './ConversationList';
import {usePushedConversations} from './openPushed';

/** All conversations: one row for those with customers, and one for each service account. */
export function ConversionListPage() {
  const looks = useTheme(pageLooks);
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {unreadIM} = useUnread();
  usePushedConversations(useRouteParams<'ostrel_app', 'MessagePage'>());

  const routeName = 'PersonalMessagePage';
  return (
    <View style={looks.page}>
      <NotificationTip />
      <Pressable
        accessibilityRole="button"
        style={looks.customers}
        onPress={() => navigateNext({routeName, key: MessageRouteKey[routeName]})}
      >
        <View style={looks.icon}>
          <Icon name="client-single" size={22} color={colors.white} />
        </View>
        <Text style={looks.title}>客户私信</Text>
        {unreadIM !== 0 && (
          <View accessibilityRole="image" accessibilityLabel="有未读私信" style={looks.dot} />
        )}
        <Icon name="right" size={16} />
      </Pressable>
      <ConversationList />
    </View>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_white},
    customers: {
      height: 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      borderBottomWidth: 8,
      borderBottomColor: theme.color_bg_base,
    },
    icon: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_brand_primary,
    },
    title: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subTitle},
    dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: theme.color_brand_danger},
  });
