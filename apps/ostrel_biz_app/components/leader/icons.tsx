import {LinearGradient, Path, Svg} from 'vantel/inner';
import {colors} from 'vantel';

/** Marks a label below which a choice opens. */
export const DropdownCaretIcon = () => (
  <Svg width={12} height={12} viewBox="0 0 12 12" name="caret">
    <Path d="M2.5 4.5h7L6 8.5Z" fill="rgba(0, 0, 0, 0.5)" />
  </Svg>
);

export const PerformanceBadgeIcon = () => (
  <Svg width={18} height={18} viewBox="0 0 18 18" name="performance">
    <LinearGradient id="performance-badge" colors={[[colors.info_4], [colors.info_6]]} />
    <Path
      d="M4 0h10a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4Z"
      fill="url(#performance-badge)"
    />
    <Path
      d="M4 12.5l3-3.5 2.5 2L14 5.5M10.8 5.3l3.3-.1.1 3.3"
      fill="none"
      stroke={colors.white}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
