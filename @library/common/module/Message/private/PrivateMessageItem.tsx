import {CutText} from '@library/shared/org/CutText';
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {Avatar, Text, type Theme, useTheme, View} from 'vantel';
import {IM_DEFAULT_IMG} from '../constants';
import {formatHtml, formatTime} from '../format';
import {collectMessageItemShow} from '../tracking';
import {previewOf} from './lists';
import type {PrivateConversation} from './types';

/** What is told of a row that was seen or pressed. */
export const describe = (conversation: PrivateConversation) => {
  const {name = '', clientId, type} = conversation;
  return [name, clientId, type === 0 ? '客户' : '销售', formatHtml(previewOf(conversation))] as const;
};

export function PrivateMessageItem({conversation}: {conversation: PrivateConversation}) {
  const looks = useTheme(itemLooks);
  const {avatarUri, lastActiveTime = 0, existUnreadMessage, isNoDisturb, isTop} = conversation;
  const [name, clientId, who, preview] = describe(conversation);
  useEffect(() => {
    collectMessageItemShow(name, clientId, who, preview);
  }, [name, clientId, who, preview]);

  const picture = avatarUri || IM_DEFAULT_IMG;
  return (
    <View style={[looks.row, !!isTop && looks.pinned]}>
      <View>
        <Avatar key={picture} size="md" source={{uri: picture}} />
        {existUnreadMessage === true && (
          <View
            accessibilityLabel={isNoDisturb ? '未读，免打扰' : '未读'}
            style={[looks.dot, !!isNoDisturb && looks.muted]}
          />
        )}
      </View>
      <View style={looks.texts}>
        <View style={looks.line}>
          <CutText cut="middle" style={looks.name}>
            {name}
          </CutText>
          {lastActiveTime > 0 && <Text style={looks.time}>{formatTime(lastActiveTime)}</Text>}
        </View>
        <CutText cut="middle" style={looks.preview}>
          {preview}
        </CutText>
      </View>
    </View>
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
    pinned: {backgroundColor: theme.color_bg_base},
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
    texts: {flex: 1, minWidth: 0, gap: 2},
    line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
    },
    time: {
      flexShrink: 0,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tag,
      lineHeight: theme.line_height_tag,
    },
    preview: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
  });
