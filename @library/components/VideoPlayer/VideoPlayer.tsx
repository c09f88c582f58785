import {Video, type VideoHandle} from '@library/common/nativeServices';
import {useEffect, useMemo, useRef, useState} from 'react';
import {ActivityIndicator, Image, Pressable, StyleSheet} from 'react-native';
import {Text, View} from 'vantel';
import {PlayIcon} from './PlayIcon';
import {curVideoRef, type Player} from './playing';
import {SeekBar} from './SeekBar';

const CONTROLS_STAY = 5000;

export type VideoPlayerProps = {
  /** By which a page knows the player that plays. */
  id?: string;
  /** The film's address. */
  source: string;
  /** The address of the picture before the start. */
  thumbnail?: string;
  borderRadius?: number;
};

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');
const clockOf = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** A film in a list or on a card. It stands as a picture until it is started, and pauses when another one is. */
export function VideoPlayer({id, source, thumbnail, borderRadius = 0}: VideoPlayerProps) {
  const video = useRef<VideoHandle>(null);
  const [isStarted, setStarted] = useState(false);
  const [isPlaying, setPlaying] = useState(false);
  const [isLoading, setLoading] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const [duration, setDuration] = useState(0);
  const [time, setTime] = useState(0);
  const [hasControls, setControls] = useState(true);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hiding.current), []);
  const showControls = () => {
    clearTimeout(hiding.current);
    setControls(true);
    hiding.current = setTimeout(() => setControls(false), CONTROLS_STAY);
  };

  const player = useMemo<Player>(
    () => ({
      videoId: id,
      pause() {
        setPlaying(false);
        setLoading(false);
      },
      reset() {
        video.current?.seek(0);
        setTime(0);
        setPlaying(true);
      },
    }),
    [id],
  );
  useEffect(() => () => curVideoRef.leave(player), [player]);

  const play = () => {
    curVideoRef.start(player);
    setStarted(true);
    setPlaying(true);
    setLoading(true);
    showControls();
  };
  const seek = (share: number, isStillHeld: boolean) => {
    setHeld(isStillHeld);
    setTime(share * duration);
    video.current?.seek(share * duration);
    showControls();
  };

  const progress = duration > 0 ? Math.min(time / duration, 1) : 0;
  const frame = [styles.frame, {borderRadius}];
  if (!isStarted) {
    return (
      <View style={frame}>
        {thumbnail && <Image source={{uri: thumbnail}} style={styles.fill} />}
        <Pressable accessibilityRole="button" accessibilityLabel="播放" style={styles.start} onPress={play}>
          <PlayIcon size={42} />
        </Pressable>
      </View>
    );
  }
  return (
    <View style={frame}>
      <Video
        ref={video}
        source={{uri: source}}
        style={styles.fill}
        paused={!isPlaying || isHeld}
        onLoad={event => setDuration(event.duration)}
        onProgress={({currentTime}) => {
          if (isHeld) return;
          setLoading(false);
          setTime(currentTime);
        }}
        onEnd={() => {
          player.pause();
          video.current?.seek(0);
        }}
        onError={player.pause}
        onPlaybackStateChanged={state => {
          // The browser may refuse to play.
          if (!state.isPlaying && !isHeld) player.pause();
        }}
      />
      <Pressable accessibilityLabel="显示播放控件" style={styles.fill} onPress={showControls} />
      {isLoading && <ActivityIndicator size="large" color="#FFFFFF" style={[styles.fill, styles.waiting]} />}
      {isPlaying && !hasControls ? (
        <View style={[styles.line, {width: `${progress * 100}%`}]} />
      ) : (
        <View style={styles.controls}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isPlaying ? '暂停' : '播放'}
            hitSlop={12}
            onPress={isPlaying ? player.pause : play}
          >
            <PlayIcon size={20} isPlaying={isPlaying} />
          </Pressable>
          <SeekBar progress={progress} onSeek={seek} />
          <Text style={styles.time}>{clockOf(time)}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {width: '100%', aspectRatio: 16 / 9, overflow: 'hidden', backgroundColor: '#000000'},
  fill: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
  waiting: {pointerEvents: 'none'},
  start: {
    width: 64,
    height: 64,
    margin: 'auto',
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  controls: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  line: {position: 'absolute', left: 0, bottom: 0, height: 3, backgroundColor: '#FFFFFF'},
  time: {width: 40, color: '#FFFFFF', fontSize: 12, textAlign: 'right'},
});
