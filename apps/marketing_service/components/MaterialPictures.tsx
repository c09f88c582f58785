import {FastImage} from '@library/common/nativeServices';
import {useGallery} from '@library/shared/upload';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme, View} from 'vantel';
import {HD_width} from '../content/images';

const LOWEST = 200;

const UNKNOWN = 175.5;

/** A picture with the size of its file, if that is known. */
export type MaterialPicture = {uri: string; width?: number | undefined; height?: number | undefined};

const pictureHeight = ({width, height}: Omit<MaterialPicture, 'uri'>) =>
  Math.max(LOWEST, width && height ? (HD_width * height) / width : 0);

const wideSize = ({width, height}: Omit<MaterialPicture, 'uri'>) =>
  width && height ? {aspectRatio: width / height} : {height: UNKNOWN};

export type MaterialPicturesProps = {
  pictures: readonly MaterialPicture[];
  /** Uses the whole width of the screen. */
  isWide?: boolean;
  onPress?: (index: number) => void;
};

/** A material's pictures, one below the other. A press opens them over the whole screen. */
export function MaterialPictures({pictures, isWide = false, onPress}: MaterialPicturesProps) {
  const looks = useTheme(pictureLooks);
  const openGallery = useGallery({isPlain: true});
  const [hasLoaded, setLoaded] = useState(false);
  return (
    <View style={!isWide && looks.pictures}>
      {pictures.length > 0 && !hasLoaded && (
        <View style={looks.loading}>
          <Icon name="loading" size="lg" color={looks.glyph.color} />
        </View>
      )}
      {pictures.map((picture, at) => (
        <Pressable
          key={at}
          accessibilityRole="button"
          accessibilityLabel={`图片${at + 1}`}
          onPress={() => {
            onPress?.(at);
            openGallery(
              pictures.map(({uri}) => uri),
              at,
            );
          }}
        >
          <FastImage
            source={{uri: picture.uri}}
            resizeMode={isWide ? 'cover' : 'contain'}
            style={[{width: '100%'}, isWide ? wideSize(picture) : {height: pictureHeight(picture)}]}
            onLoadEnd={() => setLoaded(true)}
          />
        </Pressable>
      ))}
    </View>
  );
}

const pictureLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    pictures: {gap: 12},
    loading: {position: 'absolute', top: 24, left: 0, right: 0, alignItems: 'center'},
  }),
  glyph: {color: theme.color_brand_primary},
});
