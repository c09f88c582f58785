import {useToday} from '@library/core/today';
import {FailureBoundary} from '@platform/FailureBoundary';
import {type ComponentType, memo, useEffect, useMemo} from 'react';
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {formatTime} from '../format';
import type {ImMessage} from '../im/protocol';
import {collectImCardShow} from '../tracking';
import {cardContentOf, openUrl} from './cardContent';
import {MessageContentCard, type MessageContentCardProps} from './MessageContentCard';

/** Changes what a lent card keeps with its message. */
export type UpsertMessageExt = (
  serverId: ImMessage['serverId'],
  ext: Readonly<Record<string, unknown>>,
) => void;

export type LentMessageCardProps = MessageContentCardProps & {upsertMessageExt?: UpsertMessageExt};

declare global {
  interface LentProps {
    SystemMessagePage: LentMessageCardProps;
  }
}

export type MessageCardProps = {
  message: ImMessage;
  /** The card came through the contact centre, which packs it elsewhere. */
  isFromTessal?: boolean;
  /** The messages that were told as seen since the page opened. */
  shownMessageCard: Set<string>;
  cardComponent?: ComponentType<LentMessageCardProps>;
  upsertMessageExt?: UpsertMessageExt;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** A message with its time, as the default card or one that an app has lent. */
export const MessageCard = memo(function MessageCard({
  message,
  isFromTessal = false,
  shownMessageCard,
  cardComponent: Card = MessageContentCard,
  upsertMessageExt,
  style,
  onLayout,
}: MessageCardProps) {
  const looks = useTheme(messageLooks);
  // Its list draws a row anew only for another record.
  useToday();
  const content = useMemo(() => cardContentOf(message, isFromTessal), [message, isFromTessal]);
  const id = message.ext?.['message_id'];
  const messageId = id ? String(id) : undefined;
  useEffect(() => {
    if (!messageId || shownMessageCard.has(messageId)) return;
    shownMessageCard.add(messageId);
    collectImCardShow(messageId);
  }, [messageId, shownMessageCard]);

  if (!content) return null;
  return (
    <View style={[looks.message, style]} onLayout={onLayout}>
      {message.createdAt !== undefined && <Text style={looks.time}>{formatTime(message.createdAt)}</Text>}
      <FailureBoundary>
        <Card
          message={message}
          contentData={content}
          messageId={messageId}
          onPress={() => openUrl(content.buttonUrl ?? '')}
          onLinkPress={(_, url) => openUrl(url)}
          {...(Card !== MessageContentCard && {upsertMessageExt})}
        />
      </FailureBoundary>
    </View>
  );
});

const messageLooks = (theme: Theme) =>
  StyleSheet.create({
    message: {paddingVertical: 8, gap: 8},
    time: {
      alignSelf: 'center',
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tag,
      lineHeight: theme.line_height_tag,
    },
  });
