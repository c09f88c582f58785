import {MESSAGE_DETAIL_PAGE_TIMER} from '@library/common/analytics/usageRecord';
import {usePageNavigation} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {Icon, Placeholder, useTheme, View} from 'vantel';
import {MessageRouteKey} from '../constants';
import {useImService} from '../im/ImService';
import type {ImConversation} from '../im/protocol';
import {useEmitterState} from '@library/core/store';
import {CancelTopIcon, IgnoreIcon, TipIcon, TopIcon} from '../rowIcons';
import {tryChange} from '../service/useToggle';
import {type RowAction, SwipeActionList} from '../SwipeActionList';
import {collectSysMessageItemClick} from '../tracking';
import {ConversationItem, describe} from './ConversationItem';

const OPEN_WIDTH = 158;

/** The conversations with service accounts. */
export function ConversationList() {
  const service = useImService();
  const isLoading = useEmitterState(service.loading$);
  const rows = useEmitterState(service.conversationList$);
  const isConnected = useEmitterState(service.signedIn$);
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const colors = useTheme(theme => ({pin: theme.color_brand_primary, mute: theme.color_brand_warning}));
  const refresh = () => void service.refreshConversationList();

  const pin = (id: string, isPinned: boolean) =>
    tryChange(
      {
        change: isOn => service.stickConversation(id, isOn),
        failure: '会话置顶状态设置失败',
        position: 'ConversationList.stickConversation',
      },
      isPinned,
    );
  const mute = (id: string, isMuted: boolean) =>
    tryChange(
      {
        change: isOn => service.muteConversation(id, isOn),
        failure: '免打扰状态设置失败',
        position: 'ConversationList.muteConversation',
      },
      isMuted,
    );
  const actionsOf = ({id, isStickOnTop, isMuted}: ImConversation): RowAction[] => [
    {
      ...(isStickOnTop ? {text: '取消置顶', icon: <CancelTopIcon />} : {text: '置顶', icon: <TopIcon />}),
      color: colors.pin,
      onPress: () => void pin(id, !isStickOnTop),
    },
    {
      ...(isMuted ? {text: '开启提醒', icon: <TipIcon />} : {text: '免打扰', icon: <IgnoreIcon />}),
      color: colors.mute,
      onPress: () => void mute(id, !isMuted),
    },
  ];

  if (rows.length === 0 && isLoading) {
    return (
      <View style={styles.middle}>
        <Icon name="loading" size="lg" />
      </View>
    );
  }
  if (rows.length === 0) {
    const title = isConnected ? '暂无数据' : '暂未加载到消息';
    return <Placeholder title={title} buttonText="刷新" onPress={refresh} />;
  }
  return (
    <SwipeActionList
      rows={rows}
      keyOf={({id}) => id}
      renderRow={conversation => <ConversationItem conversation={conversation} />}
      actionsOf={actionsOf}
      openWidth={OPEN_WIDTH}
      onRowPress={conversation => {
        collectSysMessageItemClick(
          ...describe(conversation, service.getServiceAccountByConversation(conversation)),
        );
        MESSAGE_DETAIL_PAGE_TIMER.start();
        const routeName = 'SystemMessagePage';
        navigateNext({routeName, key: MessageRouteKey[routeName], params: conversation});
      }}
      isRefreshing={isLoading}
      onRefresh={refresh}
    />
  );
}

const styles = StyleSheet.create({middle: {flex: 1, alignItems: 'center', justifyContent: 'center'}});
