import {Path, Svg} from 'vantel/inner';
import {colors} from 'vantel';

type LineIconProps = {path: string; size?: number; color?: string};

export const LineIcon = ({path, size = 22, color = colors.primary_6}: LineIconProps) => (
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
