import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {Logo} from './Logo';
import {PosterFooter, type PosterFooterProps} from './PosterFooter';

export type LongPictureProps = PosterFooterProps & {style?: StyleProp<ViewStyle>; children: ReactNode};

/** A picture as long as its content, with the logo above and the employee who shares it below. */
export function LongPicture({style, children, ...footer}: LongPictureProps) {
  const looks = useTheme(pictureLooks);
  return (
    <View style={[looks.whole, style]}>
      <View style={looks.logo}>
        <Logo />
      </View>
      {children}
      <PosterFooter {...footer} />
    </View>
  );
}

/** Content that fades out into the footer, however long it is. */
export function FadingOut({children}: {children: ReactNode}) {
  const looks = useTheme(pictureLooks);
  return (
    <View>
      {children}
      <View style={looks.fade} />
    </View>
  );
}

const pictureLooks = (theme: Theme) =>
  StyleSheet.create({
    whole: {backgroundColor: theme.color_bg_white},
    logo: {alignItems: 'center', justifyContent: 'center', height: 52, backgroundColor: theme.color_bg_white},
    fade: webStyle({
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 200,
      backgroundImage: 'linear-gradient(transparent, #fff)',
    }),
  });
