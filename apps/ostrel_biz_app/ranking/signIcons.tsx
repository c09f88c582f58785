import {useId} from 'react';
import {LinearGradient, type LinearGradientProps, Path, Svg} from 'vantel/inner';
import {colors} from 'vantel';
import {type Sign, SignType} from '../kit/SignedNumberText';

// Drawn in the opposite direction to the disc, so that the arrow is cut out.
const DISC = 'M8 1a7 7 0 1 1 0 14a7 7 0 0 1 0-14Z';
const UP = 'M8 4L4.8 7.4H7.2V12H8.8V7.4H11.2Z';
const DOWN = 'M8 12L11.2 8.6H8.8V4H7.2V8.6H4.8Z';

type SignIconProps = {arrow: string; shades: LinearGradientProps['colors']; size: number};

function SignIcon({arrow, shades, size}: SignIconProps) {
  const ground = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 16 16">
      <LinearGradient id={ground} colors={shades} />
      <Path d={DISC + arrow} fill={`url(#${ground})`} />
    </Svg>
  );
}

const icons = {
  [SignType.Positive]: {arrow: UP, shades: [['#4BD05D'], [colors.success_6, 0.34]]},
  [SignType.Negative]: {arrow: DOWN, shades: [['#F44F4F'], [colors.danger_6, 0.49]]},
} satisfies Partial<Record<Sign, Omit<SignIconProps, 'size'>>>;

/** An arrow for a figure that has risen or fallen, as its text may have no sign. */
export const SignArrow = ({sign, size = 16}: {sign: Sign; size?: number}) =>
  sign === SignType.Zero ? null : <SignIcon {...icons[sign]} size={size} />;
