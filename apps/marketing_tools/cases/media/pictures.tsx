import {FastImage} from '@library/common/nativeServices';
import {missingMedia} from '@library/shared/cases';
import {type ImageStyle, type StyleProp, StyleSheet, useWindowDimensions} from 'react-native';
import {colors} from 'vantel';

type PictureProps = {
  uri: string | undefined;
  /** Whether a picture of other proportions is stretched or cut. */
  fit?: 'stretch' | 'cover';
};

const Picture = ({uri, fit = 'stretch', style}: PictureProps & {style: StyleProp<ImageStyle>}) =>
  uri ? (
    <FastImage source={{uri}} resizeMode={fit} style={style} />
  ) : (
    <FastImage source={{uri: missingMedia.picture}} resizeMode="center" style={[style, styles.missing]} />
  );

/** A picture as wide as the row. */
export const LargePicture = (props: PictureProps) => <Picture {...props} style={styles.large} />;

/** A picture that shares the width with others, or with a title. */
export function SmallPicture(props: PictureProps) {
  const {width} = useWindowDimensions();
  return <Picture {...props} style={[styles.small, {height: 0.198 * width}]} />;
}

const styles = StyleSheet.create({
  large: {width: '100%', aspectRatio: 1 / 0.56},
  small: {flex: 1},
  missing: {backgroundColor: colors.grey_2},
});
