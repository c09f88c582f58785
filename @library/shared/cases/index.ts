export {hasPlacementIcon, PlacementIcon, Placements} from './Placements';
