import {colors} from 'vantel';
import {Circle, Path, Svg} from 'vantel/inner';

const accent = colors.primary_6;
const line = {fill: 'none', stroke: accent, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

/** A stethoscope. */
export const DiagnoseIcon = () => (
  <Svg width={12} height={12} viewBox="0 0 12 12" name="diagnose">
    <Path {...line} d="M2.2 1H1.4V3.6A2.4 2.4 0 0 0 6.2 3.6V1H5.4M3.8 6V8A2.8 2.8 0 0 0 9.4 8V6.4" />
    <Circle cx={9.4} cy={5} r={1.3} fill="none" stroke={accent} />
  </Svg>
);

const SQUARE = 'M1.5 2H14.5V15H1.5ZM5 8.5H11';
export const ExpandAllIcon = () => (
  <Svg width={16} height={17} viewBox="0 0 16 17" name="expand-all">
    <Path {...line} d={`${SQUARE}M8 5.5V11.5`} />
  </Svg>
);
export const CollapseAllIcon = () => (
  <Svg width={16} height={17} viewBox="0 0 16 17" name="collapse-all">
    <Path {...line} d={SQUARE} />
  </Svg>
);
