import {Path, Svg} from 'vantel/inner';
import {colors} from 'vantel';

const ARTICLE = 'M3 1.5h6v9H3zM4.8 4h2.4M4.8 6h2.4M4.8 8h1.4';
const PICTURE = 'M1.5 2.5h9v7h-9zM2 9l2.5-3 1.8 2L8 6.2 10 9M8 4.3v.1';
const VIDEO = 'M1.5 2.5h9v7h-9zM5 4.5l2.4 1.5L5 7.5Z';
const LIVE =
  'M6 6v.1M4.2 7.8a2.5 2.5 0 0 1 0-3.6M7.8 4.2a2.5 2.5 0 0 1 0 3.6M2.8 9.2a4.5 4.5 0 0 1 0-6.4M9.2 2.8a4.5 4.5 0 0 1 0 6.4';
/** By the type of a material. */
const drawings = [ARTICLE, PICTURE, VIDEO, LIVE];

export const ContentIcon = ({type}: {type: number}) => (
  <Svg width={12} height={12} viewBox="0 0 12 12">
    <Path
      d={drawings[type] ?? ARTICLE}
      fill="none"
      stroke={colors.white}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
