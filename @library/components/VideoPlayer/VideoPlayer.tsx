import {Video, type VideoHandle, type VideoProps} from '@library/common/nativeServices';
import {PageContext, usePageInFront} from '@library/core/navigation';
import {
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {ActivityIndicator, Image, type ImageStyle, Pressable, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {elementOf} from 'vantel/inner';
import {PlayerControls} from './PlayerControls';
import {PlayIcon} from './PlayIcon';
import type {PlayerStyles} from './playerStyles';
import {curVideoRef, type Player} from './playing';
import {type PlayRate, speedOf} from './rates';
import {ProgressLine} from './SeekBar';

export type VideoPlayerProps = Omit<VideoProps, 'ref' | 'source' | 'style' | 'paused' | 'rate'> & {
  ref?: Ref<Player>;
  /** Identifies the player when it is the one that plays. */
  id?: string;
  /** The film's address. */
  source: string;
  /** The addresses of the pictures before the start and after the end. */
  thumbnail?: string;
  endThumbnail?: string;
  /** Together with `videoHeight`, the proportions of the film. */
  videoWidth?: number;
  videoHeight?: number;
  autoplay?: boolean;
  /** The second at which a film begins that plays by itself. */
  defaultPlayTime?: number;
  loop?: boolean;
  /** Milliseconds after a touch at which the controls disappear. */
  controlsTimeout?: number;
  disableControlsAutoHide?: boolean;
  hideControlsOnStart?: boolean;
  /** The controls never disappear, whatever the other options say. */
  keepControls?: boolean;
  /** A tap on the film also plays and pauses it. */
  pauseOnPress?: boolean;
  canFullScreen?: boolean;
  canMute?: boolean;
  /**
   * Called when the user wants to fill the screen. The page has to do that itself, with a turned player that goes on at
   * `currentTime`.
   */
  onFullscreenToggle?: (currentTime: number) => void;
  /** This is the player that fills the screen. */
  isFullScreen?: boolean;
  /** The speed at first. With `onRateChange` the user can change it. */
  rate?: PlayRate;
  onRateChange?: (rate: PlayRate) => void;
  borderRadius?: number;
  customStyles?: PlayerStyles;
  onStart?: () => void;
  onPlayPress?: () => void;
  onShowControls?: () => void;
  onHideControls?: () => void;
  /** Replaces the turning icon while the film is being loaded. */
  waiting?: ReactNode;
  /** Lies over the film once it has started. */
  children?: ReactNode;
};

/** Seconds before the end to which the film goes at most, because at the end itself some have no picture. */
const LAST_PICTURE = 0.1;

function PauseWhenLeft({pause}: {pause: () => void}) {
  const {isInFront} = usePageInFront();
  const leave = useEffectEvent(pause);
  // A layout effect, so that a film doesn't start at all if another page lies above it by then.
  useLayoutEffect(() => {
    if (!isInFront) leave();
  }, [isInFront]);
  return null;
}

/** A film in a list or on a card. It is a picture until it is started, and pauses when another film starts. */
export function VideoPlayer({
  ref,
  id,
  source,
  thumbnail,
  endThumbnail = '',
  videoWidth = 1280,
  videoHeight = 720,
  autoplay = false,
  defaultPlayTime = 0,
  loop = false,
  controlsTimeout = 5000,
  disableControlsAutoHide = false,
  hideControlsOnStart = false,
  keepControls = false,
  pauseOnPress = false,
  canFullScreen = false,
  canMute = false,
  onFullscreenToggle,
  isFullScreen = false,
  rate: firstRate = '1.0',
  onRateChange,
  borderRadius = 0,
  customStyles = {},
  onStart,
  onPlayPress,
  onShowControls,
  onHideControls,
  onLoad,
  onProgress,
  onEnd,
  muted = false,
  waiting = (
    <ActivityIndicator
      accessibilityLabel="加载中"
      size="large"
      color={colors.white}
      style={StyleSheet.absoluteFill}
    />
  ),
  children,
  ...film
}: VideoPlayerProps) {
  const isOnPage = useContext(PageContext) !== null;
  const view = useRef<View>(null);
  const video = useRef<VideoHandle>(null);
  const [isStarted, setStarted] = useState(autoplay);
  const [isPlaying, setPlaying] = useState(autoplay);
  const [isLoading, setLoading] = useState(false);
  const [hasEnded, setEnded] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const [duration, setDuration] = useState(0);
  const [time, setTime] = useState(autoplay ? defaultPlayTime : 0);
  const [rate, setRate] = useState(firstRate);
  const [isMuted, setMuted] = useState(muted);
  const [hasControls, setControls] = useState(!hideControlsOnStart);

  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hideLater = () => {
    clearTimeout(hiding.current);
    if (disableControlsAutoHide) return;
    hiding.current = setTimeout(() => {
      // Whoever uses them by keyboard would lose his place.
      if (elementOf<Element | null>(view.current)?.querySelector(':focus-visible')) return hideLater();
      onHideControls?.();
      setControls(false);
    }, controlsTimeout);
  };
  const showControls = () => {
    onShowControls?.();
    setControls(true);
    hideLater();
  };

  const seek = (to: number) => video.current?.seek(to);
  const pause = () => {
    setPlaying(false);
    setLoading(false);
    showControls();
  };
  const methods: Player = {
    videoId: id,
    seek,
    stop() {
      setPlaying(false);
      setTime(0);
      seek(0);
      showControls();
    },
    pause,
    resume() {
      setPlaying(true);
      showControls();
    },
    reset() {
      setStarted(true);
      setEnded(false);
      setPlaying(true);
      setLoading(true);
      setTime(0);
      seek(0);
    },
    onToggleFullScreen: () => video.current?.presentFullscreenPlayer(),
  };
  const latest = useRef(methods);
  useEffect(() => {
    latest.current = methods;
  });
  // The same object for the player's whole life, by which other players know that this one plays.
  const [player] = useState<Player>(() => ({
    get videoId() {
      return latest.current.videoId;
    },
    seek: to => latest.current.seek(to),
    stop: () => latest.current.stop(),
    pause: () => latest.current.pause(),
    resume: () => latest.current.resume(),
    reset: () => latest.current.reset(),
    onToggleFullScreen: () => latest.current.onToggleFullScreen(),
  }));
  useImperativeHandle(ref, () => player, [player]);

  const begin = useEffectEvent(() => {
    if (!autoplay) return;
    curVideoRef.start(player);
    hideLater();
    // If the film is paused before it has loaded, it doesn't report this position.
    if (defaultPlayTime > 0) seek(defaultPlayTime);
  });
  useEffect(() => {
    begin();
    return () => {
      clearTimeout(hiding.current);
      curVideoRef.leave(player);
    };
  }, [player]);

  const start = () => {
    curVideoRef.start(player);
    onStart?.();
    setStarted(true);
    setEnded(false);
    setPlaying(true);
    setLoading(true);
    setTime(0);
    hideLater();
  };
  const playOrPause = () => {
    if (!isPlaying) curVideoRef.start(player);
    onPlayPress?.();
    setPlaying(!isPlaying);
    setLoading(!isPlaying);
    showControls();
  };
  const end = () => {
    onEnd?.();
    setLoading(false);
    if (endThumbnail) {
      setStarted(false);
      setEnded(true);
    }
    setPlaying(loop);
    setTime(0);
    seek(0);
  };
  const drag = (share: number, isStillHeld: boolean) => {
    const isAtEnd = duration > 0 && share === 1;
    const to = share * duration;
    setHeld(isStillHeld);
    showControls();
    if (isAtEnd && !isStillHeld) return end();
    setTime(to);
    // While the knob is held, the film stops just before its end, so that it doesn't count as finished.
    seek(isAtEnd ? duration - LAST_PICTURE : to);
    // `onProgress` isn't called until the knob is released.
    if (!isStillHeld) onProgress?.({currentTime: to});
  };

  const fillScreen = onFullscreenToggle
    ? () => onFullscreenToggle(time)
    : canFullScreen
      ? player.onToggleFullScreen
      : undefined;

  const progress = duration > 0 ? Math.min(time / duration, 1) : 0;
  const frame = [styles.frame, {aspectRatio: videoWidth / videoHeight, borderRadius}, customStyles.wrapper];
  if (!isStarted) {
    const picture = (hasEnded && endThumbnail) || thumbnail;
    return (
      <View style={frame}>
        {!!picture && (
          <Image
            source={{uri: picture}}
            resizeMode={film.resizeMode}
            style={[styles.fill, customStyles.thumbnail as ImageStyle]}
          />
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="播放"
          style={[styles.start, customStyles.playButton]}
          onPress={start}
        >
          <View style={customStyles.playArrow}>
            <PlayIcon size={42} />
          </View>
        </Pressable>
      </View>
    );
  }
  return (
    <View ref={view} style={frame}>
      {isOnPage && <PauseWhenLeft pause={pause} />}
      <View style={[styles.fill, customStyles.videoWrapper]}>
        <Video
          {...film}
          ref={video}
          source={{uri: source}}
          style={[styles.fill, customStyles.video]}
          paused={!isPlaying || isHeld}
          rate={speedOf(rate)}
          muted={isMuted}
          onLoad={event => {
            onLoad?.(event);
            setDuration(event.duration);
            if (time > 0) seek(time);
          }}
          onProgress={event => {
            if (isHeld) return;
            onProgress?.(event);
            setLoading(false);
            setTime(event.currentTime);
          }}
          onEnd={end}
          onError={event => {
            film.onError?.(event);
            pause();
          }}
          onPlaybackStateChanged={state => {
            film.onPlaybackStateChanged?.(state);
            if (isHeld) return;
            // The browser may refuse to play, and has buttons of its own in full screen, so its state counts.
            if (state.isPlaying) setPlaying(true);
            else pause();
          }}
        />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="显示播放控件"
        style={styles.film}
        onPress={pauseOnPress ? playOrPause : showControls}
      />
      {isLoading && <View style={[styles.fill, styles.waiting]}>{waiting}</View>}
      {isPlaying && !hasControls && !keepControls ? (
        <ProgressLine progress={progress} customStyles={customStyles} />
      ) : (
        <PlayerControls
          isPlaying={isPlaying}
          time={time}
          progress={progress}
          isTurned={isFullScreen}
          customStyles={customStyles}
          onPlayPress={playOrPause}
          onSeek={drag}
          rate={rate}
          onRateChange={
            onRateChange &&
            (chosen => {
              setRate(chosen);
              onRateChange(chosen);
            })
          }
          isMuted={isMuted}
          onMutePress={canMute ? () => setMuted(!isMuted) : undefined}
          onFullScreenPress={fillScreen}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {width: '100%', overflow: 'hidden', backgroundColor: colors.black},
  fill: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
  film: {position: 'absolute', left: 0, top: 0, width: '100%', height: '100%'},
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
});
