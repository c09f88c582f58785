export * from './amounts';
export {CardIcon, type CardIconProps} from './CardIcon';
export * from './deptNames';
export {type Dimension, DimensionSwitch, type DimensionSwitchProps} from './DimensionSwitch';
export * from './formatTypes';
export {type Help, QuestionMark, type QuestionMarkProps, showHelpInfo} from './help';
export {isWithin, PopTip, type PopTipHandle, type PopTipProps} from './PopTip';
export {RankBadge, type RankBadgeProps} from './RankBadge';
export {NOTHING_BEFORE, RatioText} from './RatioText';
export * from './records';
export {
  checkSignType,
  getColorStyle,
  signColors,
  SignedNumberText,
  type SignedNumberTextProps,
  SignType,
} from './SignedNumberText';
export {type ProgressSegment, TimeProgressBar, type TimeProgressBarProps} from './TimeProgressBar';
