import {useRef, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text} from 'vantel';
import {VideoPlayer, type VideoPlayerProps} from './VideoPlayer';

export type RetryingPlayerProps = Omit<VideoPlayerProps, 'source' | 'children'> & {
  /** The film's address, followed by those to try if it fails. */
  sources: readonly string[];
  /** Shown if the film can't be played and there is room for the text. */
  failedText?: string;
};

/**
 * A player that tries the next address when the film can't be played, and all of them again when the user asks for it.
 */
export function RetryingPlayer({
  sources,
  failedText,
  autoplay = false,
  defaultPlayTime = 0,
  onStart,
  onProgress,
  onError,
  ...player
}: RetryingPlayerProps) {
  const reached = useRef(defaultPlayTime);
  const [{tries, begin}, setTry] = useState({tries: 0, begin: defaultPlayTime});
  const isNowhere = sources.length === 0;
  const [hasFailed, setFailed] = useState(isNowhere && autoplay);

  const tryNext = () => {
    setFailed(isNowhere);
    setTry({tries: tries + 1, begin: reached.current});
  };
  const isLast = isNowhere || (tries + 1) % sources.length === 0;
  return (
    <VideoPlayer
      {...player}
      key={tries}
      source={sources[tries % sources.length] ?? ''}
      autoplay={autoplay || tries > 0}
      defaultPlayTime={begin}
      onStart={() => {
        onStart?.();
        setFailed(isNowhere);
      }}
      onProgress={event => {
        reached.current = event.currentTime;
        onProgress?.(event);
      }}
      onError={event => {
        onError?.(event);
        if (isLast) setFailed(true);
        else tryNext();
      }}
    >
      {hasFailed && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="重新加载视频"
          style={styles.failed}
          onPress={tryNext}
        >
          <Icon name="refresh" size={32} color={colors.white} />
          {!!failedText && <Text style={styles.text}>{failedText}</Text>}
        </Pressable>
      )}
    </VideoPlayer>
  );
}

const styles = StyleSheet.create({
  failed: {
    ...StyleSheet.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: colors.black,
  },
  text: {fontSize: 12, color: colors.white},
});
