import {PosterImage, type PosterUser} from '@library/shared/share';
import {StyleSheet, type ViewStyle} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {Logo} from '../../cases/share/Logo';
import {PosterFooter} from '../../cases/share/PosterFooter';
import {ProposalBanner} from '../ProposalBanner';

/** The rest is for who opens the proposal itself. */
const SHOWN_PAGES = 5;

export type ProposalLongPictureProps = {
  companyName: string;
  /** The pages of the proposal. */
  pictures: readonly string[];
  userInfo: PosterUser;
};

/** The beginning of a proposal as one long picture. */
export function ProposalLongPicture({companyName, pictures, userInfo}: ProposalLongPictureProps) {
  const looks = useTheme(pictureLooks);
  return (
    <View style={looks.whole}>
      <View style={looks.logo}>
        <Logo />
      </View>
      <View>
        <ProposalBanner companyName={companyName} employeeName={userInfo.name} />
        {pictures.slice(0, SHOWN_PAGES).map((uri, at) => (
          <PosterImage key={`${at} ${uri}`} source={{uri}} style={looks.page} resizeMode="cover" />
        ))}
        <View style={looks.fade} />
      </View>
      <PosterFooter userInfo={userInfo} isProposal />
    </View>
  );
}

const pictureLooks = (theme: Theme) =>
  StyleSheet.create({
    whole: {backgroundColor: '#E9EDF2'},
    logo: {alignItems: 'center', justifyContent: 'center', height: 52, backgroundColor: theme.color_bg_white},
    page: {width: '100%', aspectRatio: 16 / 9, marginTop: 8},
    // The last page runs out into the footer.
    fade: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 200,
      backgroundImage: 'linear-gradient(transparent, #fff)',
    } as ViewStyle,
  });
