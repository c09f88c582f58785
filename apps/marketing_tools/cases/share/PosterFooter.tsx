import {PosterImage, type PosterUser} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

const hints = {
  case: ['查看案例详情', '了解更多投放方案'],
  proposal: ['查看专属方案', '了解获客思路'],
} as const;

export type PosterFooterProps = {userInfo: PosterUser; isProposal?: boolean};

/** The footer of posters and long pictures: a code that opens their content, and the employee who shares it. */
export function PosterFooter({userInfo, isProposal = false}: PosterFooterProps) {
  const looks = useTheme(footerLooks);
  const {name, position, company, avatar, qrcode} = userInfo;
  return (
    <View style={looks.footer}>
      <View style={looks.codes}>
        <View style={looks.half}>
          {!!qrcode && <PosterImage source={{uri: qrcode}} style={looks.code} />}
        </View>
        <View style={looks.line} />
        <View style={looks.half}>
          <View style={looks.hint}>
            <Text style={looks.hintTitle}>长按识别</Text>
            {hints[isProposal ? 'proposal' : 'case'].map(hint => (
              <Text key={hint} style={looks.hintText}>
                {hint}
              </Text>
            ))}
          </View>
        </View>
      </View>
      <View style={looks.person}>
        <PosterImage source={{uri: avatar}} style={looks.avatar} />
        <View style={looks.words}>
          <Text style={looks.name}>{name}</Text>
          <Text style={[looks.work, looks.position]} numberOfLines={1}>
            {position}
          </Text>
          <Text style={looks.work} numberOfLines={1}>
            {company}
          </Text>
        </View>
      </View>
    </View>
  );
}

const footerLooks = (theme: Theme) =>
  StyleSheet.create({
    footer: {backgroundColor: theme.color_bg_white},
    codes: {flexDirection: 'row', alignItems: 'center', paddingTop: 20, paddingBottom: 18},
    half: {flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 120},
    code: {width: 120, height: 120},
    line: {width: 1, height: 76, backgroundColor: theme.color_divider_line},
    hint: {alignItems: 'center', justifyContent: 'center', gap: 6, width: 140, height: 118},
    hintTitle: {fontSize: 22, lineHeight: 30, fontWeight: '600', color: theme.color_brand_primary},
    hintText: {fontSize: 14, lineHeight: 20, color: theme.color_text_content},
    person: {flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20, backgroundColor: '#F6F6FA'},
    avatar: {width: 70, height: 70, borderRadius: 35},
    words: {flex: 1, gap: 6},
    name: {fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: theme.color_text_title},
    work: {fontSize: 14, lineHeight: 20, color: theme.color_text_content},
    position: {marginTop: 2},
  });
