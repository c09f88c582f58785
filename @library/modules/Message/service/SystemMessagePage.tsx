import {settings} from '@library/common/config';
import {MESSAGE_DETAIL_PAGE_TIMER} from '@library/common/analytics/usageRecord';
import {Container} from '@library/components';
import {PageRouteEnum, useAsyncLoadComponent} from '@library/core/embedManager';
import {type PageParams, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {LoadState} from '@library/shared/ui';
import {useEffect, useRef, useState} from 'react';
import {FlatList, Pressable, StyleSheet, type ViewToken} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {MessageRouteKey} from '../constants';
import {useImService} from '../im/ImService';
import type {ImMessage} from '../im/protocol';
import {useEmitterState} from '@library/core/store';
import {NoConversation} from '../NoConversation';
import {messageCardSupportApps} from './cardContent';
import {MessageCard} from './MessageCard';
import {useMessages} from './useMessages';

type Params = PageParams<'ostrel_app', 'SystemMessagePage'>;

/** The messages of a service account, the newest first. A link may open the page without a conversation. */
export function SystemMessagePage() {
  const params: Partial<Params> = useRouteParams<'ostrel_app', 'SystemMessagePage'>();
  return typeof params.id === 'string' ? <Conversation params={params as Params} /> : <NoConversation />;
}

function Conversation({params}: {params: Params}) {
  const looks = useTheme(pageLooks);
  const service = useImService();
  useEmitterState(service.serviceAccounts$);
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {phase, messages, conversation, unseen, retry, see, upsertMessageExt} = useMessages(params);
  const {components: cards} = useAsyncLoadComponent(messageCardSupportApps, PageRouteEnum.SystemMessagePage);
  const [shownMessageCard] = useState(() => new Set<string>());
  const list = useRef<FlatList<ImMessage>>(null);
  useEffect(() => {
    if (phase !== 'loading') MESSAGE_DETAIL_PAGE_TIMER.end();
  }, [phase]);

  const openSettings = () => {
    const current = service.conversationList.find(({id}) => id === params.id) ?? conversation;
    const routeName = 'ServiceMessageSetting';
    if (current) navigateNext({routeName, key: MessageRouteKey[routeName], params: current});
  };
  const places = messages.flatMap(({serverId}, at) => (unseen.includes(serverId) ? [at] : []));
  const [firstVisible, setFirstVisible] = useState(0);
  // Kept in the state, because the list doesn't accept another function later.
  const [onViewableItemsChanged] = useState(() => ({viewableItems}: {viewableItems: ViewToken[]}) => {
    setFirstVisible(viewableItems[0]?.index ?? 0);
    see(viewableItems.map(({item}) => item.serverId));
  });
  const above = places.filter(at => at < firstVisible);
  const below = places.filter(at => !above.includes(at));
  const scrollTo = (index: number) => list.current?.scrollToIndex({index, animated: true});

  return (
    <Container
      useBackHeader
      headerProps={{
        title: service.getServiceAccountByConversation(conversation ?? params)?.name ?? '',
        rightNode: conversation && [{iconType: 'more', text: '服务号消息设置', handler: openSettings}],
      }}
    >
      {messages.length > 0 ? (
        <FlatList
          ref={list}
          data={messages}
          keyExtractor={({serverId}) => String(serverId)}
          renderItem={({item}) => (
            <MessageCard
              message={item}
              shownMessageCard={shownMessageCard}
              cardComponent={cards[String(item.ext?.[settings.messageCardField])]}
              isFromTessal={item.ext?.['kelsor_data'] !== undefined}
              upsertMessageExt={upsertMessageExt}
            />
          )}
          ListHeaderComponent={
            phase === 'failed' ? <LoadState isSmall hasFailed failedText={FAILED} onRetry={retry} /> : null
          }
          contentContainerStyle={looks.messages}
          onScrollToIndexFailed={({index, averageItemLength}) =>
            list.current?.scrollToOffset({offset: index * averageItemLength})
          }
          viewabilityConfig={viewability}
          onViewableItemsChanged={onViewableItemsChanged}
        />
      ) : (
        <LoadState
          isLoading={phase === 'loading'}
          hasFailed={phase === 'failed'}
          isEmpty
          failedText={FAILED}
          emptyText="暂无消息"
          onRetry={retry}
          style={looks.middle}
        />
      )}
      {above.length > 0 && (
        <FloatingButton style={looks.top} text={`${above.length}条新消息`} onPress={() => scrollTo(0)} />
      )}
      {below.length > 0 && (
        <FloatingButton
          style={looks.bottom}
          text={`${below.length}条未读消息`}
          onPress={() => scrollTo(below[0] ?? 0)}
        />
      )}
    </Container>
  );
}

const FAILED = '获取消息失败';
const viewability = {itemVisiblePercentThreshold: 30};

function FloatingButton({text, style, onPress}: {text: string; style: object; onPress: () => void}) {
  const looks = useTheme(pageLooks);
  return (
    <Pressable accessibilityRole="button" style={[looks.floating, style]} onPress={onPress}>
      <Text style={looks.floatingText}>{text}</Text>
    </Pressable>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    messages: {paddingVertical: 8},
    middle: {flex: 1},
    floating: {
      position: 'absolute',
      alignSelf: 'center',
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderRadius: 18,
      backgroundColor: theme.color_bg_white,
      boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
    },
    top: {top: 12},
    bottom: {bottom: 12},
    floatingText: {color: theme.color_brand_primary, fontSize: theme.font_size_tip},
  });
