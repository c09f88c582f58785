export {BottomSheet, type BottomSheetProps, type SheetHeight} from './BottomSheet';
export {PickerField, type PickerFieldProps} from './PickerField';
export {useOpenSheet} from './useOpenSheet';
export {Collapse, type CollapseProps} from './Collapse';
export {cutAt, Highlight, type HighlightProps, MarkedText, type Matching, type TextPiece} from './Highlight';
export {Loading, type LoadingProps, LoadState, type LoadStateProps} from './LoadState';
export {FormRow, type FormRowProps} from './FormRow';
