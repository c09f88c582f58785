import {PosterImage, type PosterUser} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {Logo} from './Logo';
import {PosterFooter} from './PosterFooter';

export type CasePosterProps = {
  title: string | undefined;
  /** Without a cover the poster has a background of its own. */
  cover: string | undefined;
  userInfo: PosterUser;
  /** Whether it is a proposal, which has a dark cover with a logo and texts of its own. */
  isProposal?: boolean;
};

/** A case or a proposal as a picture, for targets that take no links. */
export function CasePoster({title, cover, userInfo, isProposal = false}: CasePosterProps) {
  const looks = useTheme(posterLooks);
  return (
    <View style={looks.poster}>
      <View style={looks.cover}>
        {!!cover && <PosterImage source={{uri: cover}} style={looks.picture} resizeMode="cover" />}
        {!isProposal && (
          <>
            <View style={looks.shade} />
            <Logo style={looks.logo} />
          </>
        )}
        <Text style={[looks.title, isProposal && looks.besideAdviser]} numberOfLines={2}>
          {title}
        </Text>
      </View>
      <PosterFooter userInfo={userInfo} isProposal={isProposal} />
    </View>
  );
}

const gradient = (colors: string) => webStyle({backgroundImage: `linear-gradient(${colors})`});

const posterLooks = (theme: Theme) =>
  StyleSheet.create({
    poster: {overflow: 'hidden', backgroundColor: theme.color_bg_white},
    cover: {height: 200, ...gradient('120deg, #4C2FFB, #A18BFF')},
    picture: {...StyleSheet.absoluteFillObject},
    shade: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 84,
      ...gradient('transparent, rgba(0, 0, 0, 0.7)'),
    },
    logo: {
      position: 'absolute',
      left: 16,
      top: 16,
      width: 94,
      height: 32,
      borderRadius: 4,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      position: 'absolute',
      left: 16,
      right: 16,
      bottom: 12,
      fontSize: 18,
      lineHeight: 26,
      fontWeight: '600',
      color: theme.color_text_white,
    },
    besideAdviser: {left: '50%', textAlign: 'right'},
  });
