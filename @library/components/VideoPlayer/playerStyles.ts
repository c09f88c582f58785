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

/** Styles that a page can change, by the parts of the player. */
export type PlayerStyles = Readonly<Partial<Record<Part, ViewStyle>>>;
