export {ContentIcon, type ContentKind} from './ContentIcon';
export {formatCount, MaterialCover, type MaterialCoverProps, shortDuration} from './MaterialCover';
