import {Placements} from '@library/shared/cases';
import {PosterImage, type PosterUser, useCaptureHold} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {placementsOf} from '../../constants/placements';
import {LandingPage} from '../LandingPage';
import type {AdCase} from '../model';
import {FadingOut, LongPicture} from './LongPicture';
import {PosterGround} from './PosterGround';

/** Holds the capture until the landing page is loaded. */
function HeldLandingPage({url}: {url: string}) {
  const {done, fail} = useCaptureHold();
  return (
    <LandingPage
      url={url}
      renderError={() => null}
      onError={() => fail(new Error('The landing page is missing'))}
      onLoad={done}
    />
  );
}

export type CaseLongPictureProps = {
  one: AdCase;
  cover: string | undefined;
  userInfo: PosterUser;
};

/** A case with its landing page as one long picture. */
export function CaseLongPicture({one, cover, userInfo}: CaseLongPictureProps) {
  const looks = useTheme(pictureLooks);
  const {title, webUrl} = one;
  return (
    <LongPicture userInfo={userInfo}>
      {!!title && (
        <>
          <Text style={looks.title} numberOfLines={2}>
            {title}
          </Text>
          <View style={looks.apps}>
            <Placements apps={placementsOf(one)} size={22} />
          </View>
          {cover ? (
            <PosterImage source={{uri: cover}} style={looks.cover} resizeMode="cover" />
          ) : (
            <PosterGround style={looks.cover} />
          )}
          <View style={looks.divider}>
            <View style={looks.bar} />
            <Text style={looks.dividerText}>落地页</Text>
            <View style={looks.bar} />
          </View>
        </>
      )}
      {!!webUrl && (
        <FadingOut>
          <HeldLandingPage url={webUrl} />
        </FadingOut>
      )}
    </LongPicture>
  );
}

const pictureLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {
      // No padding: the top of a third line would show in it.
      marginVertical: 12,
      paddingHorizontal: 16,
      fontSize: 18,
      lineHeight: 26,
      fontWeight: 'bold',
      color: theme.color_text_title,
    },
    apps: {paddingHorizontal: 16, paddingBottom: 12},
    cover: {width: 400, height: 224},
    divider: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 48},
    bar: {width: 12, height: 2, backgroundColor: theme.color_brand_primary},
    dividerText: {fontSize: 14, fontWeight: 'bold', color: theme.color_text_title},
  });
