import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

const line = {
  fill: 'none',
  stroke: colors.grey_11,
  strokeWidth: 1.5,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

const drawing = (path: string) => () => (
  <Svg width={20} height={20} viewBox="0 0 20 20">
    <Path d={path} {...line} />
  </Svg>
);

/** Icons for customers' pages. */
export const detailIcons = {
  building: drawing('M3 17h14M5 17V4h7v13M12 8h3v9M7.5 7h2M7.5 10h2M7.5 13h2'),
  path: drawing(
    'M4 6a2 2 0 1 0 4 0a2 2 0 1 0-4 0M12 14a2 2 0 1 0 4 0a2 2 0 1 0-4 0M8 6h5a4 4 0 0 1 0 4H7a2 2 0 0 0 0 4h5',
  ),
  speech: drawing('M3 4h14v10h-7l-4 3v-3H3zM7 9h.1M10 9h.1M13 9h.1'),
};
