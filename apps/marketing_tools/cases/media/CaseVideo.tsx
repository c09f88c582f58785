import {VideoPlayer, type VideoPlayerProps} from '@library/components/VideoPlayer';
import {call} from '@library/shared/http';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, View} from 'vantel';
import {API} from '../../api';
import {type AdCase, CASE_CATEGORY} from '../model';
import {coverOf, videosOf} from './sources';

export type CaseVideoProps = Pick<VideoPlayerProps, 'onStart' | 'onPlayPress'> & {
  one: AdCase;
  /** Its starts are counted, but for those in the user's own favourites. */
  counts?: boolean;
};

const WIDTH = 100;
const HEIGHT = 56;

/** A case's video. Where it can't be played it is tried at its second address, and then again when asked to. */
export function CaseVideo({one, counts = true, onStart, onPlayPress}: CaseVideoProps) {
  const videos = videosOf(one);
  const [tries, setTries] = useState(0);
  const [hasFailed, setFailed] = useState(false);

  const start = () => {
    onStart?.();
    const {id: caseId, caseCategory = CASE_CATEGORY.DATABASE} = one;
    if (counts) void call(API.addCasePlayCount, {caseId, caseCategory}, {quiet: true}).catch(() => {});
  };
  const tryNext = () => {
    setFailed(false);
    setTries(tries + 1);
  };
  const isLast = (tries + 1) % videos.length === 0;

  return (
    <View>
      <VideoPlayer
        key={tries}
        id={String(one.id)}
        source={videos[tries % videos.length] ?? ''}
        thumbnail={coverOf(one)}
        videoWidth={WIDTH}
        videoHeight={HEIGHT}
        autoplay={tries > 0}
        onStart={start}
        onPlayPress={onPlayPress}
        onError={() => (isLast ? setFailed(true) : tryNext())}
      />
      {hasFailed && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="重新加载视频"
          style={styles.failed}
          onPress={tryNext}
        >
          <Icon name="refresh" size={32} color={colors.white} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  failed: {
    ...StyleSheet.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000',
  },
});
