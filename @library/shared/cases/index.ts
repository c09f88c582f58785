export {missingMedia} from './missingMedia';
export {hasPlacementIcon, PlacementIcon, Placements} from './Placements';
