import {settings} from '@library/common/config';
import {FastImage} from '@library/common/nativeServices';
import {RetryingPlayer} from '@library/components/VideoPlayer';
import {missingMedia} from '@library/shared/cases';
import {type ImageStyle, type StyleProp, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import type {AdCase} from '../searchApi';
import {CANTLE_IMAGE_MODE} from './imageModes';

type MediaProps = {data: AdCase};

const addressOf = (picture?: {webUri?: string}) =>
  picture?.webUri ? settings.caseImages + picture.webUri : undefined;

type PictureProps = {uri?: string; missing?: string; style: StyleProp<ImageStyle>};

const Picture = ({uri, missing = missingMedia.picture, style}: PictureProps) =>
  uri ? (
    <FastImage source={{uri}} resizeMode="cover" style={style} />
  ) : (
    <FastImage source={{uri: missing}} resizeMode="center" style={[style, styles.missing]} />
  );

/** A small picture beside the head, at the same height. */
export function FirstPicture({data: {imageInfos}}: MediaProps) {
  const uri = addressOf(imageInfos?.[0]);
  return <Picture uri={uri} style={uri ? styles.beside : styles.small} />;
}

export const CasePictures = ({data: {imageInfos}}: MediaProps) => (
  <View style={styles.group}>
    {imageInfos?.map((picture, at) => (
      <Picture key={at} uri={addressOf(picture)} style={styles.inGroup} />
    ))}
  </View>
);

/** A large picture or a video, across the card. */
export function CaseMedia({data}: MediaProps) {
  const {id, imageMode, imageInfos, posterUri, mainUrl, backupUrl} = data;
  const isPicture = imageMode === CANTLE_IMAGE_MODE.large;
  const thumbnail = posterUri || addressOf(imageInfos?.[0]);
  if (isPicture || !thumbnail) {
    return (
      <Picture
        uri={thumbnail}
        missing={isPicture ? missingMedia.picture : missingMedia.video}
        style={styles.large}
      />
    );
  }
  const sources = [mainUrl, backupUrl].filter(address => !!address) as string[];
  return <RetryingPlayer id={id} borderRadius={6} sources={sources} thumbnail={thumbnail} />;
}

const styles = StyleSheet.create({
  missing: {backgroundColor: colors.grey_2},
  beside: {flex: 1, minHeight: 80, borderRadius: 6},
  small: {width: 120, height: 120, borderRadius: 6},
  group: {flexDirection: 'row', justifyContent: 'space-between', gap: 4},
  inGroup: {flexShrink: 1, width: 109, height: 74, borderRadius: 6},
  large: {width: '100%', height: 193, borderRadius: 6},
});
