import {Path, Svg} from 'vantel/inner';
import {colors} from 'vantel';

const PLAY = 'M8 5v14l11-7Z';
const PAUSE = 'M6 5h4v14H6ZM14 5h4v14h-4Z';

export const PlayIcon = ({size, isPlaying = false}: {size: number; isPlaying?: boolean}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={isPlaying ? PAUSE : PLAY} fill={colors.white} />
  </Svg>
);

const SPEAKER = 'M4 9v6h4l5 4V5L8 9Z';
const SOUND = 'M16 9a4 4 0 0 1 0 6M18.5 6a8 8 0 0 1 0 12';
const SILENCE = 'm16 9 5 6M21 9l-5 6';

export const SoundIcon = ({size, isMuted}: {size: number; isMuted: boolean}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={SPEAKER} fill={colors.white} />
    <Path d={isMuted ? SILENCE : SOUND} fill="none" stroke={colors.white} strokeWidth={2} />
  </Svg>
);

const ENTER = 'M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5';
const LEAVE = 'M9 4v5H4M20 9h-5V4M15 20v-5h5M4 15h5v5';

export const FullScreenIcon = ({size, isFullScreen = false}: {size: number; isFullScreen?: boolean}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={isFullScreen ? LEAVE : ENTER} fill="none" stroke={colors.white} strokeWidth={2} />
  </Svg>
);
