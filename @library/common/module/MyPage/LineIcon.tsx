import {Path, Svg} from 'vantel/inner';

type LineIconProps = {path: string; size?: number; color?: string};

export const LineIcon = ({path, size = 22, color = '#4C2FFB'}: LineIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d={path}
      fill="none"
      stroke={color}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
