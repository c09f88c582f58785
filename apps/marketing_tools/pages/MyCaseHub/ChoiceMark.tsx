import {colors} from 'vantel';
import {Circle, Path, Svg} from 'vantel/inner';

const TICK =
  'M8.804 12.099l-2.338-2.16a.735.735 0 00-1.049 0 .756.756 0 000 1.06l2.863 2.69a.735.735 0 001.049 0l5.254-5.109a.756.756 0 000-1.06.735.735 0 00-1.048 0l-4.73 4.579z';

/** Whether one of several is chosen. */
export const ChoiceMark = ({isChosen}: {isChosen: boolean}) => (
  <Svg width={24} height={24} viewBox="0 0 20 21">
    <Circle
      cx={10}
      cy={10.5}
      r={8.333}
      fill={isChosen ? colors.primary_6 : 'none'}
      stroke={isChosen ? colors.primary_6 : colors.grey_6}
      strokeWidth={isChosen ? 1.667 : 1}
    />
    {isChosen && <Path d={TICK} fill={colors.white} />}
  </Svg>
);
