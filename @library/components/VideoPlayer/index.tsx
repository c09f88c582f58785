import {ActivityIndicator, Image, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {VideoPlayer, type VideoPlayerProps} from './VideoPlayer';

export type {PlayerStyles} from './playerStyles';
export {curVideoRef, type Player} from './playing';
export type {PlayRate} from './rates';
export {RetryingPlayer, type RetryingPlayerProps} from './RetryingPlayer';
export {VideoPlayer, type VideoPlayerProps};

type WaitingProps = Pick<VideoPlayerProps, 'thumbnail' | 'videoWidth' | 'videoHeight'>;

const Waiting = ({thumbnail, videoWidth = 1280, videoHeight = 720}: WaitingProps) => (
  <>
    <View style={[styles.picture, videoHeight > videoWidth && styles.upright]}>
      {!!thumbnail && <Image source={{uri: thumbnail}} style={StyleSheet.absoluteFill} />}
    </View>
    <ActivityIndicator accessibilityLabel="加载中" size="large" color={colors.white} style={styles.circle} />
  </>
);

/** The player for a page with one film, which can fill the screen. No page uses it yet. */
export const VideoWrapper = (props: VideoPlayerProps) => (
  <VideoPlayer
    canFullScreen
    waiting={<Waiting {...props} />}
    {...props}
    customStyles={{...clear, ...props.customStyles}}
  />
);

const clear = {controls: {backgroundColor: 'transparent'}};

const styles = StyleSheet.create({
  picture: {...StyleSheet.absoluteFillObject, backgroundColor: colors.black},
  upright: {left: '34.05%', width: '14%'},
  circle: {position: 'absolute', top: 80, left: 170, right: 170},
});
