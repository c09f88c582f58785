import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {usePageInFront, useNav, useRouteParams} from '@library/core/navigation';
import {useHostSelector, useHostStore} from '@library/core/store';
import {useEffect, useEffectEvent, useRef} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {Icon, LoadingStatus, Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {EndNotice} from 'vantel/inner';
import {PUSH_TO_REMINDER} from '../constants';
import {NotificationTip} from '../NotificationTip';
import {CancelTopIcon, IgnoreIcon, TipIcon, TopIcon} from '../rowIcons';
import {type RowAction, SwipeActionList} from '../SwipeActionList';
import {collectImPushClick, collectMessageItemClick} from '../tracking';
import {useOpenConversation} from './openConversation';
import {describe, PrivateMessageItem} from './PrivateMessageItem';
import {collectToggle, toggle} from './settings';
import {actions, messagePageOf} from './slice';
import type {MessagePushParams, PrivateConversation, SettingChange} from './types';

/** The conversation that a push message names, if it has all necessary fields. */
async function pushedConversation(params: MessagePushParams): Promise<PrivateConversation | undefined> {
  const {fromType, isService, clientId, businessLineId, avatarUri, clientName: name} = params;
  if (isService === '1' || fromType !== PUSH_TO_REMINDER) return undefined;
  if (!clientId || !businessLineId || !avatarUri || !name) return undefined;
  const saleAvatarUri = params.saleAvatarUri || (await userInstance.getUserAvatarNotRedirect());
  return {clientId, businessLineId, saleAvatarUri, avatarUri, name, type: 0, messageType: 40008, isService};
}

/** The user's conversations with customers. */
export function PersonalMessagePage() {
  const looks = useTheme(pageLooks);
  const params: MessagePushParams = useRouteParams<'ostrel_app', 'PersonalMessagePage'>() ?? {};
  const {dispatch} = useHostStore();
  const open = useOpenConversation();

  const begin = useEffectEvent(async () => {
    dispatch(actions.getMessageList('first'));
    const pushed = await pushedConversation(params);
    if (!pushed) return;
    collectImPushClick({from: params.fromType});
    await open(pushed, 50);
  });
  useEffect(() => void begin(), []);

  const {isInFront} = usePageInFront();
  const {from} = useNav();
  const isBackFromChat = isInFront && from === 'MessageChatLinkPage';
  useEffect(() => {
    if (isBackFromChat) dispatch(actions.getMessageUnread());
  }, [isBackFromChat, dispatch]);

  return (
    <Container title="客户私信" style={looks.page}>
      <NotificationTip />
      <Conversations onOpen={open} />
    </Container>
  );
}

function Conversations({onOpen}: {onOpen: (conversation: PrivateConversation) => void}) {
  const looks = useTheme(pageLooks);
  const store = useHostStore();
  const {messageTopList, messageNormalList, config} = useHostSelector(messagePageOf);
  const {index, loading, isWaitForRequest, hasFailed, isFirstTimeInit} = config;
  const rows = [...messageTopList, ...messageNormalList];

  const refresh = () => {
    store.dispatch(actions.updateConfig({...config, index: 0, loading: true, isWaitForRequest: true}));
    store.dispatch(actions.getMessageList('first'));
  };
  // The list reports its end only once. If a load is running then, the next page is loaded after it.
  const wantsMore = useRef(false);
  const loadMore = () => {
    // A load may have begun since the last drawing.
    const now = messagePageOf(store.getState()).config;
    wantsMore.current = now.loading || now.isWaitForRequest;
    if (wantsMore.current || now.index === -1) return;
    store.dispatch(actions.updateConfig({...now, isWaitForRequest: true}));
    store.dispatch(actions.getMessageList('next'));
  };
  const goOn = useEffectEvent(() => {
    if (wantsMore.current && !hasFailed) loadMore();
    wantsMore.current = false;
  });
  useEffect(() => {
    if (!isWaitForRequest) goOn();
  }, [isWaitForRequest]);
  const change = (conversation: PrivateConversation, setType: SettingChange['setType']) => {
    if (toggle(store, conversation, setType)) collectToggle(conversation, setType);
  };
  const actionsOf = (conversation: PrivateConversation): RowAction[] => [
    {
      ...(conversation.isTop
        ? {text: '取消置顶', icon: <CancelTopIcon />}
        : {text: '置顶', icon: <TopIcon />}),
      color: looks.pin.color,
      onPress: () => change(conversation, 'top'),
    },
    {
      ...(conversation.isNoDisturb
        ? {text: '开启提醒', icon: <TipIcon />}
        : {text: '免打扰', icon: <IgnoreIcon />}),
      color: looks.mute.color,
      onPress: () => change(conversation, 'ignore'),
    },
  ];

  if (isFirstTimeInit || (loading && rows.length === 0)) {
    return (
      <View style={looks.middle}>
        <Icon name="loading" size="lg" color={looks.pin.color} />
      </View>
    );
  }
  if (rows.length === 0) {
    return <Placeholder title={hasFailed ? '获取数据失败' : undefined} buttonText="刷新" onPress={refresh} />;
  }
  return (
    <SwipeActionList
      rows={rows}
      // A conversation that was just pinned may be in both lists.
      keyOf={({clientId}, at) => `${at < messageTopList.length ? 'top' : 'normal'} ${clientId}`}
      renderRow={conversation => <PrivateMessageItem conversation={conversation} />}
      actionsOf={actionsOf}
      onRowPress={conversation => {
        collectMessageItemClick(...describe(conversation));
        onOpen(conversation);
      }}
      isRefreshing={loading}
      onRefresh={refresh}
      onEndReached={loadMore}
      footer={
        index === -1 ? null : (
          <View style={looks.footer}>
            {!loading && isWaitForRequest && index > 0 && (
              <>
                <ActivityIndicator size="small" color={looks.pin.color} />
                <Text style={looks.more}>上拉加载更多</Text>
              </>
            )}
            {!isWaitForRequest && hasFailed && (
              <EndNotice status={LoadingStatus.LoadedFailure} onRetry={loadMore} />
            )}
          </View>
        )
      }
    />
  );
}

const pageLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    // The height is the same without a text, because the list would otherwise report its end again.
    footer: {height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
    more: {color: theme.color_text_placeholder, fontSize: theme.font_size_tip},
  }),
  pin: {color: theme.color_brand_primary},
  mute: {color: theme.color_brand_warning},
});
