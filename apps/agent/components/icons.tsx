import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

/** Marks what the user follows. */
export const StarIcon = () => (
  <Svg width={14} height={14} viewBox="0 0 48 48" style={{flexShrink: 0}}>
    <Path
      d="M24 5l5.8 12.5 13.7 1.7-10.1 9.4 2.6 13.6L24 35.5l-12 6.7 2.6-13.6L4.5 19.2l13.7-1.7Z"
      fill={colors.warning_6}
      stroke={colors.warning_6}
      strokeWidth={4}
      strokeLinejoin="round"
    />
  </Svg>
);

/** Stands at the end of a row that leads to a page. */
export const ArrowRightIcon = () => (
  <Svg width={7} height={12} viewBox="0 0 7 12">
    <Path
      d="M1 1l5 5-5 5"
      fill="none"
      stroke={colors.primary_6}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
