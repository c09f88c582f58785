import {writeDate} from '@library/shared/dates';
import {PosterImage} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {toolImage} from '../constants/addresses';

export type ProposalBannerProps = {companyName: string; employeeName?: string};

const today = () => writeDate(new Date(), 'YYYY/MM/DD');

/** The head of a proposal: its company, its author and its date. */
export function ProposalBanner({companyName, employeeName = ''}: ProposalBannerProps) {
  const looks = useTheme(bannerLooks);
  return (
    <View style={looks.banner}>
      <PosterImage source={{uri: toolImage('gastrel-tian-bg.png')}} style={looks.ground} resizeMode="cover" />
      <PosterImage
        isOptional
        source={{uri: toolImage('gastrel-tian-veltrane-logo.png')}}
        style={looks.logo}
        resizeMode="contain"
      />
      <Text style={looks.date}>{today()}</Text>
      <View style={looks.company}>
        <Text numberOfLines={1} style={looks.title}>
          {companyName}
        </Text>
        <Text style={looks.title}>专属方案</Text>
      </View>
      <Text numberOfLines={1} style={looks.adviser}>{`${employeeName} 销售顾问`}</Text>
    </View>
  );
}

const bannerLooks = (theme: Theme) =>
  StyleSheet.create({
    banner: {justifyContent: 'center', width: '100%', aspectRatio: 16 / 9, overflow: 'hidden'},
    ground: {...StyleSheet.absoluteFillObject, width: '100%', height: '100%'},
    logo: {position: 'absolute', top: '14%', left: '6%', width: 80, height: 20},
    date: {position: 'absolute', top: '16%', right: '6%', fontSize: 10, color: theme.color_bg_white},
    // If there isn't room for both on one line, the second part moves below.
    company: {flexDirection: 'row', flexWrap: 'wrap', width: '88%', marginLeft: '6%'},
    title: {
      maxWidth: '100%',
      fontSize: 22,
      lineHeight: 32,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_bg_white,
    },
    adviser: {
      position: 'absolute',
      bottom: '10%',
      left: '6%',
      maxWidth: '88%',
      fontSize: 13,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_bg_white,
    },
  });
