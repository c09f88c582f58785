import {useToday} from '@library/core/today';
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {formatHtml, formatTime} from '../format';
import {MessageRow} from '../MessageRow';
import {collectMessageItemShow} from '../tracking';
import {previewOf} from './lists';
import type {PrivateConversation} from './types';

/** The fields of the events for a row that was seen or pressed. */
export const describe = (conversation: PrivateConversation) => {
  const {name = '', clientId, type} = conversation;
  return [name, clientId, type === 0 ? '客户' : '销售', formatHtml(previewOf(conversation))] as const;
};

export function PrivateMessageItem({conversation}: {conversation: PrivateConversation}) {
  const looks = useTheme(itemLooks);
  // Draws the row anew at midnight, which its list doesn't do.
  useToday();
  const {avatarUri, lastActiveTime = 0, existUnreadMessage, isNoDisturb, isTop} = conversation;
  const [name, clientId, who, preview] = describe(conversation);
  useEffect(() => {
    collectMessageItemShow(name, clientId, who, preview);
  }, [name, clientId, who, preview]);

  return (
    <MessageRow
      picture={avatarUri}
      isPinned={!!isTop}
      name={name}
      preview={preview}
      time={lastActiveTime > 0 ? formatTime(lastActiveTime) : undefined}
      badge={
        existUnreadMessage === true && (
          <View
            accessibilityRole="image"
            accessibilityLabel={isNoDisturb ? '未读，免打扰' : '未读'}
            style={[looks.dot, !!isNoDisturb && looks.muted]}
          />
        )
      }
    />
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    dot: {
      position: 'absolute',
      top: 0,
      right: 0,
      width: 12,
      height: 12,
      borderWidth: 1.5,
      borderRadius: 6,
      borderColor: theme.white,
      backgroundColor: theme.color_brand_danger,
    },
    muted: {backgroundColor: theme.grey_8},
  });
