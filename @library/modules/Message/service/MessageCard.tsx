import {useToday} from '@library/core/today';
import {FailureBoundary} from '@platform/components/FailureBoundary';
import {type ComponentType, memo, type ReactNode, useEffect, useMemo} from 'react';
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {formatTime} from '../format';
import type {ImMessage} from '../im/protocol';
import {collectImCardShow} from '../tracking';
import {cardContentOf, openUrl} from './cardContent';
import {MessageContentCard, type MessageContentCardProps} from './MessageContentCard';

/** Changes the data that a lent card stores with its message. */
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
  /** The card comes from the contact centre, which stores its content in another field. */
  isFromTessal?: boolean;
  /** The ids of the messages that were reported as seen since the page was opened. */
  shownMessageCard: Set<string>;
  cardComponent?: ComponentType<LentMessageCardProps & {whileLoading?: ReactNode}>;
  upsertMessageExt?: UpsertMessageExt;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** A message with its time, drawn by the default card or by one that an app lends. */
export const MessageCard = memo(function MessageCard({
  message,
  isFromTessal = false,
  shownMessageCard,
  cardComponent: Card,
  upsertMessageExt,
  style,
  onLayout,
}: MessageCardProps) {
  const looks = useTheme(messageLooks);
  // Draws the card anew at midnight, which its list doesn't do.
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
  const given: MessageContentCardProps = {
    message,
    contentData: content,
    messageId,
    onPress: () => openUrl(content.buttonUrl ?? ''),
    onLinkPress: (_, url) => openUrl(url),
  };
  const defaultCard = <MessageContentCard {...given} />;
  return (
    <View style={[looks.message, style]} onLayout={onLayout}>
      {message.createdAt !== undefined && <Text style={looks.time}>{formatTime(message.createdAt)}</Text>}
      <FailureBoundary>
        {Card ? (
          <Card {...given} upsertMessageExt={upsertMessageExt} whileLoading={defaultCard} />
        ) : (
          defaultCard
        )}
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
