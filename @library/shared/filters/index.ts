export {FilterButtons, type FilterButtonsProps} from './FilterButtons';
export {FilterBar, type FilterBarProps} from './FilterBar';
export {
  type ChoiceCollection,
  type FilterCollections,
  type FilterOption,
  type FilterValues,
  type FormCollection,
  getFilterInitialValue,
  type OwnCollection,
  sanityCheckReducer,
} from './model';
export {
  dateFilterProcessor,
  type DateFilterOption,
  formatOrderInfo,
  otherFilterProcessor,
  replaceFormValues,
  sortValProcessor,
} from './processors';
