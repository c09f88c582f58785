import {Image, StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {donePicture, ringPicture} from './pictures';

const drawn = [0, 20, 40, 60, 80, 100];

/** An opportunity's chance to win as a ring. There is none for other figures than those of stages. */
export function Precent({precent}: {precent: number | string}) {
  const brand = useTheme(brandColor);
  const percent = String(precent).trim() === '' ? undefined : drawn.find(one => one === Number(precent));
  if (percent === undefined) return null;
  const uri = percent === 100 ? donePicture : ringPicture(percent, brand);
  return <Image accessibilityLabel={`${percent}%`} source={{uri}} style={styles.mark} />;
}

const brandColor = (theme: Theme) => theme.color_brand_primary;

const styles = StyleSheet.create({mark: {width: 12, height: 12, marginRight: 6}});
