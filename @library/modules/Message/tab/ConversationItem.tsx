import {useToday} from '@library/core/today';
import {errorReport} from '@library/common/monitoring';
import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Tag, Text, type Theme, useTheme, View} from 'vantel';
import {formatTime} from '../format';
import {type ServiceAccount, useImService} from '../im/ImService';
import type {ImConversation} from '../im/protocol';
import {useEmitterState} from '@library/core/store';
import {MessageRow} from '../MessageRow';

const CARD = '[卡片消息]';

/** The title of the last message; `undefined` if it can't be read. */
function titleOf(conversation: ImConversation): string | undefined {
  try {
    const title: unknown = JSON.parse(conversation.lastMessage?.content ?? 'null')?.title;
    return typeof title === 'string' ? title : '';
  } catch {
    return undefined;
  }
}

/** The fields of the event for a pressed row. */
export const describe = (conversation: ImConversation, account: ServiceAccount | undefined) =>
  [
    account?.name ?? '未知联系人',
    account ? String(account.senderid) : '',
    titleOf(conversation) || CARD,
  ] as const;

/** The latest title that could be read. */
function usePreview(conversation: ImConversation): string {
  const title = titleOf(conversation);
  const [preview, setPreview] = useState(title);
  if (title !== undefined && title !== preview) setPreview(title);
  const {lastMessage} = conversation;
  useEffect(() => {
    if (title !== undefined) return;
    const message = '解析 MessageContent 失败';
    console.warn(message, lastMessage?.serverId);
    errorReport(new Error(message), {position: 'ConversationItem.parseContent', message});
  }, [title, lastMessage?.serverId]);
  return (title ?? preview) || CARD;
}

export function ConversationItem({conversation}: {conversation: ImConversation}) {
  const looks = useTheme(itemLooks);
  // Draws the row anew at midnight, which its list doesn't do.
  useToday();
  const service = useImService();
  useEmitterState(service.serviceAccounts$);
  const account = service.getServiceAccountByConversation(conversation);
  const [name] = describe(conversation, account);
  const preview = usePreview(conversation);
  const {lastMessage, unreadCount = 0, isMuted, isStickOnTop} = conversation;
  return (
    <MessageRow
      picture={account?.avatarUrl}
      name={name}
      tag={isStickOnTop && <Tag size="sm">置顶</Tag>}
      preview={preview}
      time={lastMessage?.createdAt === undefined ? undefined : formatTime(lastMessage.createdAt)}
      badge={
        unreadCount > 0 && (
          <View style={[looks.badge, isMuted && looks.muted]}>
            <Text style={looks.count}>{unreadCount > 99 ? '99+' : unreadCount}</Text>
          </View>
        )
      }
    />
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      position: 'absolute',
      top: -4,
      left: '60%',
      minWidth: 18,
      height: 18,
      paddingHorizontal: 5,
      borderRadius: 9,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_brand_danger,
    },
    muted: {backgroundColor: theme.grey_8},
    count: {color: theme.white, fontSize: 11, lineHeight: 14},
  });
