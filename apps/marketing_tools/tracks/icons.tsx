import type {ReactNode} from 'react';
import {colors} from 'vantel';
import {Circle, Path, Svg} from 'vantel/inner';
import {
  OTHER_OWNED_OPPORTUNITY,
  OTHERS_TRACKING_CLUE,
  SELF_OWNED_OPPORTUNITY,
  SELF_TRACKING_CLUE,
} from './vocabulary';

export type MarkProps = {size?: number};
type Mark = (props: MarkProps) => ReactNode;

const BELL =
  'M12 3a6 6 0 0 0-6 6v4.5L4.2 17a.7.7 0 0 0 .6 1h14.4a.7.7 0 0 0 .6-1L18 13.5V9a6 6 0 0 0-6-6ZM9.5 19.5a2.5 2.5 0 0 0 5 0Z';
const TICK = 'M7.5 12.3l3 3 6-6.2';
const EXCLAMATION = 'M12 6.5v7M12 16.6v.6';

const mark =
  (usual: number, drawing: ReactNode, box = 24): Mark =>
  ({size = usual}) => (
    <Svg width={size} height={size} viewBox={`0 0 ${box} ${box}`}>
      {drawing}
    </Svg>
  );

const line = {fill: 'none', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

const disc = (color: string, sign: string) =>
  mark(
    12,
    <>
      <Circle cx={12} cy={12} r={11} fill={color} />
      <Path d={sign} {...line} stroke={colors.white} />
    </>,
  );
const ring = (color: string, sign: string) =>
  mark(
    14,
    <>
      <Circle cx={12} cy={12} r={10} fill="none" stroke={color} strokeWidth={2} />
      <Path d={sign} {...line} stroke={color} />
    </>,
  );

const filledBell = mark(12, <Path d={BELL} fill={colors.warning_6} />);
const bell = mark(14, <Path d={BELL} {...line} stroke={colors.warning_6} />);

/** Icons beside a visitor's name, by `clueBelongingStatus`. */
export const HINT_ICON_MAP: Readonly<Record<number, Mark>> = {
  [SELF_TRACKING_CLUE]: filledBell,
  [OTHERS_TRACKING_CLUE]: filledBell,
  [SELF_OWNED_OPPORTUNITY]: disc(colors.success_6, TICK),
  [OTHER_OWNED_OPPORTUNITY]: disc(colors.grey_9, EXCLAMATION),
};

/** The same icons for the hint on a clue's card. */
export const tipIcon: Readonly<Record<number, Mark>> = {
  [SELF_TRACKING_CLUE]: bell,
  [OTHERS_TRACKING_CLUE]: bell,
  [SELF_OWNED_OPPORTUNITY]: ring(colors.success_5, TICK),
  [OTHER_OWNED_OPPORTUNITY]: ring(colors.grey_9, EXCLAMATION),
};

const badge = (color: string, sign: ReactNode) =>
  mark(
    28,
    <>
      <Circle cx={14} cy={14} r={13} fill={color} stroke={colors.white} strokeWidth={2} />
      {sign}
    </>,
    28,
  );

/** Signs on a visitor's picture, by his channel. */
export const CHANNEL_MAP: Readonly<Record<number, Mark>> = {
  1: badge(
    colors.success_5,
    <Path
      d="M11.5 7.5c-3.3 0-5.5 2-5.5 4.4 0 1.4.8 2.5 1.9 3.3l-.4 1.7 2-1c.6.2 1.2.3 1.9.3-.2-3.1 2.3-5.2 5.6-5.1-.5-2.1-2.7-3.6-5.5-3.6ZM17.3 12.3c-2.7 0-4.8 1.7-4.8 3.9s2.1 3.9 4.8 3.9c.6 0 1.1-.1 1.6-.2l1.6.9-.4-1.5c1.1-.7 1.9-1.8 1.9-3.1 0-2.2-2.1-3.9-4.7-3.9Z"
      fill={colors.white}
    />,
  ),
  2: badge(
    colors.grey_11,
    <Path d="M16 7v9.2a3.2 3.2 0 1 1-3.2-3.2M16 7c.3 2.4 1.8 3.8 4 4" {...line} stroke={colors.white} />,
  ),
  3: badge('#3388FF', <Path d="M8 9.5h12M14 9.5V20M9.5 14h9" {...line} stroke={colors.white} />),
};
