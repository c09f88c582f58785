export {BottomSheet, type BottomSheetProps, type SheetHeight} from './BottomSheet';
export {PickerField, type PickerFieldProps} from './PickerField';
export {useOpenSheet} from './useOpenSheet';
