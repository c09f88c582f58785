import {StyleSheet} from 'react-native';
import {Avatar, Text, type Theme, useTheme, View} from 'vantel';
import {GenderIcon} from '../GenderIcon';
import type {ToolkitClue} from '../types';
import {NOTICE_HEIGHT} from './CustomerAuthNotice';

/** The customer's name and picture on the channel over which he came. */
export function VisitorHead({clue}: {clue: ToolkitClue}) {
  const looks = useTheme(headLooks);
  const {clueAvatar, clueName, clueGender, clueRegion} = clue;
  return (
    <View style={looks.head}>
      <Avatar source={clueAvatar ? {uri: clueAvatar} : undefined} style={looks.avatar} />
      <View style={looks.texts}>
        <Text numberOfLines={1} style={looks.name}>
          {clueName}
        </Text>
        <View style={looks.line}>
          <GenderIcon gender={clueGender} />
          <Text style={looks.region}>{clueRegion}</Text>
        </View>
      </View>
    </View>
  );
}

const headLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: theme.padding_lg,
      paddingTop: NOTICE_HEIGHT + 8,
      backgroundColor: theme.color_bg_white,
    },
    avatar: {width: 50, height: 50, borderRadius: 25},
    texts: {flex: 1, gap: 4},
    name: {
      maxWidth: 160,
      fontSize: theme.font_size_subTitle,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    region: {flexShrink: 1, fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
  });
