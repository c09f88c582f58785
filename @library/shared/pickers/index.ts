export {OptionField, type OptionFieldProps} from './OptionField';
export {OptionRow, type OptionRowProps} from './OptionRow';
export {
  OptionSheet,
  type OptionSheetProps,
  type SeveralOptionsProps,
  type SingleOptionProps,
} from './OptionSheet';
export {isSameValue, labelOf, type Option, type OptionValue, toggled} from './options';
export {useDraft} from './useDraft';
export {SearchFrame, type SearchFrameProps} from './SearchFrame';
export {type FoundState, SearchSheet, type SearchSheetProps} from './SearchSheet';
export {
  type LevelGroup,
  type LevelOption,
  type TwoLevelChoice,
  TwoLevelList,
  type TwoLevelListProps,
} from './TwoLevelList';
