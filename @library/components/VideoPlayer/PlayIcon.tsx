import {Path, Svg} from 'vantel/inner';

const PLAY = 'M8 5v14l11-7Z';
const PAUSE = 'M6 5h4v14H6ZM14 5h4v14h-4Z';

export const PlayIcon = ({size, isPlaying = false}: {size: number; isPlaying?: boolean}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={isPlaying ? PAUSE : PLAY} fill="#FFFFFF" />
  </Svg>
);
