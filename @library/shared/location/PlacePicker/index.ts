export {type PlaceList, PlacePicker, type PlacePickerProps} from './PlacePicker';
export {distanceTo} from './PlaceRow';
export {
  type FoundPlaces,
  type PlacePageRequest,
  type PlacePosition,
  type PlaceSearch,
  searchAround,
} from './searchAround';
