import {FastImage} from '@library/common/nativeServices';
import {missingMedia} from '@library/shared/cases';
import {type ImageStyle, type StyleProp, StyleSheet, useWindowDimensions} from 'react-native';
import {colors} from 'vantel';

type PictureProps = {
  uri: string | undefined;
  /** Smaller than the place, which may differ from it in its proportions. */
  fit?: 'stretch' | 'cover';
};

const Picture = ({uri, fit = 'stretch', style}: PictureProps & {style: StyleProp<ImageStyle>}) =>
  uri ? (
    <FastImage source={{uri}} resizeMode={fit} style={style} />
  ) : (
    <FastImage source={{uri: missingMedia.picture}} resizeMode="center" style={[style, styles.missing]} />
  );

/** Across the row. */
export const LargePicture = (props: PictureProps) => <Picture {...props} style={styles.large} />;

/** One of several, or beside a title: it shares the width with them. */
export function SmallPicture(props: PictureProps) {
  const {width} = useWindowDimensions();
  return <Picture {...props} style={[styles.small, {height: 0.198 * width}]} />;
}

const styles = StyleSheet.create({
  large: {width: '100%', aspectRatio: 1 / 0.56},
  small: {flex: 1},
  missing: {backgroundColor: colors.grey_2},
});
