import {StyleSheet} from 'react-native';
import {Avatar, colors, Text, type Theme, useTheme, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';
import type {ToolkitClue} from '../types';

const signs = {
  male: {
    color: '#3693FF',
    path: 'M9.5 6.5L14 2M10 2h4v4M10.5 9.5a4.25 4.25 0 1 1-8.5 0a4.25 4.25 0 0 1 8.5 0Z',
  },
  female: {
    color: colors.danger_5,
    path: 'M8 10v5M5.5 12.8h5M12.25 5.75a4.25 4.25 0 1 1-8.5 0a4.25 4.25 0 0 1 8.5 0Z',
  },
};

/** Who the customer is on the channel over which he came. */
export function VisitorHead({clue}: {clue: ToolkitClue}) {
  const looks = useTheme(headLooks);
  const {clueAvatar, clueName, clueGender, clueRegion} = clue;
  const gender = clueGender === 1 ? 'male' : 'female';
  return (
    <View style={looks.head}>
      <Avatar source={clueAvatar ? {uri: clueAvatar} : undefined} style={looks.avatar} />
      <View style={looks.texts}>
        <Text numberOfLines={1} style={looks.name}>
          {clueName}
        </Text>
        <View style={looks.line}>
          {!!clueGender && (
            <View accessibilityLabel={gender === 'male' ? '男' : '女'}>
              <Svg width={14} height={16} viewBox="0 0 16 16">
                <Path d={signs[gender].path} fill="none" stroke={signs[gender].color} strokeWidth={1.6} />
              </Svg>
            </View>
          )}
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
    region: {fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
  });
