import type {ViewStyle} from 'react-native';

type Part =
  | 'wrapper'
  | 'videoWrapper'
  | 'video'
  | 'thumbnail'
  | 'playButton'
  | 'playArrow'
  | 'controls'
  | 'controlButton'
  | 'playControl'
  | 'playIcon'
  | 'seekBar'
  | 'seekBarFullWidth'
  | 'seekBarProgress'
  | 'seekBarKnob'
  | 'seekBarKnobSeeking'
  | 'seekBarBackground';

/** What a page changes in the looks of a player's parts. */
export type PlayerStyles = Readonly<Partial<Record<Part, ViewStyle>>>;
