import {type PlayRate, RetryingPlayer, type VideoPlayerProps} from '@library/components/VideoPlayer';
import {missingMedia} from '@library/shared/cases';
import {call} from '@library/shared/http';
import {useState} from 'react';
import type {ViewStyle} from 'react-native';
import {colors} from 'vantel';
import {webStyle} from 'vantel/inner';
import {API} from '../../api';
import {type AdCase, CASE_CATEGORY} from '../model';
import {coverOf, videosOf} from './sources';

export type CaseVideoProps = Pick<VideoPlayerProps, 'onStart' | 'onPlayPress'> & {
  one: AdCase;
  /** Whether the video's starts are counted; not for the user's own favourites. */
  counts?: boolean;
};

const WIDTH = 100;
const HEIGHT = 56;

const bars = {
  // The controls stand 20 from the edges, on a shade that fades into the video.
  controls: webStyle({
    height: 60,
    paddingHorizontal: 20,
    backgroundColor: 'transparent',
    backgroundImage: 'linear-gradient(transparent, rgba(0, 0, 0, 0.7))',
  }),
  seekBarProgress: {height: 4, backgroundColor: '#CCCCCC'},
  seekBarBackground: {height: 4, backgroundColor: '#2C2C2C', opacity: 1},
};

const withoutCover = {
  ...bars,
  thumbnail: {backgroundColor: colors.grey_2, resizeMode: 'center'} as ViewStyle,
  playButton: {backgroundColor: colors.grey_8},
};

/** A case's video. */
export function CaseVideo({one, counts = true, onStart, onPlayPress}: CaseVideoProps) {
  const [rate, setRate] = useState<PlayRate>();
  const start = () => {
    onStart?.();
    const {id: caseId, caseCategory = CASE_CATEGORY.DATABASE} = one;
    if (counts) void call(API.addCasePlayCount, {caseId, caseCategory}, {quiet: true}).catch(() => {});
  };
  const cover = coverOf(one);
  return (
    <RetryingPlayer
      id={String(one.id)}
      sources={videosOf(one)}
      thumbnail={cover ?? missingMedia.video}
      customStyles={cover ? bars : withoutCover}
      videoWidth={WIDTH}
      videoHeight={HEIGHT}
      rate={rate}
      onRateChange={setRate}
      canMute
      canFullScreen
      onStart={start}
      onPlayPress={onPlayPress}
    />
  );
}
