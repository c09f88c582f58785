import {settings} from '@library/common/config';
import {FastImage, VideoPlayer} from '@library/common/nativeServices';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import casePicture from '../../../assets/casePicture.svg';
import caseVideo from '../../../assets/caseVideo.svg';
import type {AdCase} from '../searchApi';
import {CANTLE_IMAGE_MODE} from './imageModes';

type MediaProps = {data: AdCase};

const addressOf = (picture?: {webUri?: string}) =>
  picture?.webUri ? settings.caseImages + picture.webUri : undefined;

/** Beside the head, as high as it. */
export function FirstPicture({data}: MediaProps) {
  const uri = addressOf(data.imageInfos?.[0]);
  return uri ? (
    <FastImage source={{uri}} style={styles.beside} />
  ) : (
    <FastImage source={{uri: casePicture}} style={styles.small} />
  );
}

export const CasePictures = ({data: {imageInfos = []}}: MediaProps) => (
  <View style={styles.group}>
    {imageInfos.map((picture, at) => (
      <FastImage key={at} source={{uri: addressOf(picture) ?? casePicture}} style={styles.inGroup} />
    ))}
  </View>
);

/** A large picture or a film, across the card. */
export function CaseMedia({data}: MediaProps) {
  const {imageMode, imageInfos, posterUri, mainUrl, backupUrl} = data;
  const isPicture = imageMode === CANTLE_IMAGE_MODE.large;
  const thumbnail = posterUri || addressOf(imageInfos?.[0]);
  if (!thumbnail || isPicture) {
    return (
      <FastImage
        source={{uri: thumbnail ?? (isPicture ? casePicture : caseVideo)}}
        resizeMode="cover"
        style={styles.large}
      />
    );
  }
  return (
    <View style={imageMode === CANTLE_IMAGE_MODE.videoVertical && styles.upright}>
      <VideoPlayer source={{uri: mainUrl || backupUrl || ''}} />
    </View>
  );
}

const styles = StyleSheet.create({
  beside: {flex: 1, minHeight: 80, borderRadius: 6},
  small: {width: 120, height: 120, borderRadius: 6},
  group: {flexDirection: 'row', justifyContent: 'space-between'},
  inGroup: {width: 109, height: 74, borderRadius: 6},
  large: {width: '100%', height: 193, borderRadius: 6},
  upright: {backgroundColor: '#000000', borderRadius: 6},
});
