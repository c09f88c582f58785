import {Image, StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {donePicture, ringPicture} from './pictures';

/** An opportunity's chance to win, as a ring that fills. */
export function PercentMark({percent}: {percent: number}) {
  const brand = useTheme(brandColor);
  const uri = percent === 100 ? donePicture : ringPicture(percent, brand);
  return <Image accessibilityLabel={`${percent}%`} source={{uri}} style={styles.mark} />;
}

const brandColor = (theme: Theme) => theme.color_brand_primary;

const styles = StyleSheet.create({mark: {width: 12, height: 12, marginRight: 6}});
