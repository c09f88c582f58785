import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Avatar, Text, type Theme, useTheme, View} from 'vantel';
import {IM_DEFAULT_IMG} from './constants';

export type MessageRowProps = {
  picture?: string;
  /** Lies over the picture. */
  badge?: ReactNode;
  name: string;
  /** Stands after the name. */
  tag?: ReactNode;
  time?: string;
  preview: string;
  isPinned?: boolean;
};

/** A sender with the time and the text of the last message. */
export function MessageRow({picture, badge, name, tag, time, preview, isPinned = false}: MessageRowProps) {
  const looks = useTheme(rowLooks);
  const uri = picture || IM_DEFAULT_IMG;
  return (
    <View style={[looks.row, isPinned && looks.pinned]}>
      <View>
        <Avatar key={uri} size="md" source={{uri}} />
        {badge}
      </View>
      <View style={looks.texts}>
        <View style={looks.line}>
          <View style={looks.nameLine}>
            <Text numberOfLines={1} ellipsizeMode="middle" style={looks.name}>
              {name}
            </Text>
            {tag}
          </View>
          {time !== undefined && <Text style={looks.time}>{time}</Text>}
        </View>
        <Text numberOfLines={1} ellipsizeMode="middle" style={looks.preview}>
          {preview}
        </Text>
      </View>
    </View>
  );
}

const rowLooks = (theme: Theme) =>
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
    texts: {flex: 1, minWidth: 0, gap: 2},
    line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
    nameLine: {flexDirection: 'row', flexShrink: 1, minWidth: 0, alignItems: 'center', gap: 6},
    name: {
      flexShrink: 1,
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
