export {FilterButtons, type FilterButtonsProps} from './FilterButtons';
export {FilterBar, type FilterBarProps} from './FilterBar';
export {
  type FilterCollections,
  type FilterOption,
  type FilterValues,
  getFilterInitialValue,
  type OwnCollection,
  sanityCheckReducer,
} from './model';
export {
  dateFilterProcessor,
  type DateFilterOption,
  formatOrderInfo,
  otherFilterProcessor,
  type ProcessRules,
  replaceFormValues,
  sortValProcessor,
} from './processors';
