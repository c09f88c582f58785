import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

/** Paths on a field of 20 by 20. `mark`, the sign of the action, has the brand's colour. */
const drawings = {
  create: {
    outline: 'M4 3.5a1 1 0 0 1 1-1h7.5L16 6v10.5a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1Z',
    mark: 'M10 7.5v6M7 10.5h6',
  },
  delay: {outline: 'M10 17.5a7.5 7.5 0 1 0 0-15 7.5 7.5 0 0 0 0 15Z', mark: 'M10 6v4.3l2.8 1.7'},
  openAccount: {
    outline: 'M10.5 16h-7a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1h13a1 1 0 0 1 1 1v5M2.5 8h15',
    mark: 'M15 12v5.5M12.2 14.75h5.6',
  },
  giveBack: {
    outline: 'M9 17.5H5a1 1 0 0 1-1-1v-13a1 1 0 0 1 1-1h10a1 1 0 0 1 1 1v6M7 6.5h6M7 10h4',
    mark: 'M17 17.7v-1.4a2.8 2.8 0 0 0-2.8-2.8H11M13 11.5l-2 2 2 2',
  },
};

export type ToolName = keyof typeof drawings;

const line = {fill: 'none', strokeWidth: 1.3, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

/** The icon of an action on a merchant. */
export const ToolIcon = ({name}: {name: ToolName}) => (
  <Svg name={name} width={20} height={20} viewBox="0 0 20 20">
    <Path {...line} d={drawings[name].outline} stroke={colors.grey_11} />
    <Path {...line} d={drawings[name].mark} stroke={colors.primary_6} />
  </Svg>
);
