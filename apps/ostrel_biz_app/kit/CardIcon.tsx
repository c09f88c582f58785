import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

/** Icons that the kit doesn't have, on the same field of 24 by 24. */
const outlines = {
  bell: 'M6 17v-6a6 6 0 0 1 12 0v6l1.6 1.8H4.4L6 17ZM10.2 21.2h3.6M12 5V3',
  gear: 'M12 2.8l8 4.6v9.2l-8 4.6-8-4.6V7.4ZM12 15.2a3.2 3.2 0 1 0 0-6.4 3.2 3.2 0 0 0 0 6.4Z',
  hidden:
    'M2.5 12S6 5.8 12 5.8 21.5 12 21.5 12 18 18.2 12 18.2 2.5 12 2.5 12ZM12 14.6a2.6 2.6 0 1 0 0-5.2 2.6 2.6 0 0 0 0 5.2ZM4.5 4.5l15 15',
  warning: 'M12 3.8l9.2 16H2.8ZM12 10v4.6M12 17.2v.1',
} as const;

export type CardIconProps = {name: keyof typeof outlines; size?: number; color?: string};

export const CardIcon = ({name, size = 16, color = colors.white}: CardIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" name={name}>
    <Path
      d={outlines[name]}
      fill="none"
      stroke={color}
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
