import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {GenderIcon} from '../../customers/GenderIcon';
import type {ToolkitClue} from '../../customers/types';
import {VisitorAvatar} from '../../tracks/VisitorAvatar';

export function ClueSummary({clue}: {clue: ToolkitClue}) {
  const looks = useTheme(summaryLooks);
  const {clueName, clueAvatar, clueChannelType, companyName, clueRegion, clueGender} = clue;
  return (
    <View style={looks.row}>
      <VisitorAvatar picture={clueAvatar} channel={clueChannelType} size={46} />
      <View style={looks.texts}>
        <Text numberOfLines={1} style={looks.name}>
          {clueName}
        </Text>
        {!!companyName && <Text style={looks.company}>{companyName}</Text>}
        <View style={looks.place}>
          <GenderIcon gender={clueGender} />
          {!!clueRegion && <Text style={looks.region}>{clueRegion}</Text>}
        </View>
      </View>
    </View>
  );
}

const summaryLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
    texts: {flex: 1, gap: 4},
    name: {fontSize: 17, fontWeight: theme.font_weight_semibold, color: theme.color_text_title},
    company: {fontSize: 14, lineHeight: 20, color: theme.color_text_content},
    place: {flexDirection: 'row', alignItems: 'center', gap: 4},
    region: {flexShrink: 1, fontSize: 13, lineHeight: 18, color: theme.color_text_placeholder},
  });
