import {Path, Svg} from '@platform/svg';

const CORNERS = 'M4 9V4.5h4.5M15.5 4.5H20V9M20 15v4.5h-4.5M8.5 19.5H4V15M3 12h18';

export const ScanIcon = ({size, color}: {size: number; color: string}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={CORNERS} fill="none" stroke={color} strokeWidth={1.8} strokeLinecap="round" />
  </Svg>
);
