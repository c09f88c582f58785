export {ContentIcon, type ContentKind, contentKindOf} from './ContentIcon';
export {LiveBars} from './LiveBars';
export {
  CARD_COVER_HEIGHT,
  CARD_COVER_WIDTH,
  COMMON_PADDING,
  MaterialCard,
  type MaterialCardProps,
  type MaterialSummary,
} from './MaterialCard';
export {formatCount, MaterialCover, type MaterialCoverProps, shortDuration} from './MaterialCover';
export {inPairs, MaterialCardTags, MaterialRow, type MaterialRowProps} from './MaterialRow';
