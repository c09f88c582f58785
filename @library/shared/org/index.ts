export {DeptLabel, type DeptLabelProps, DeptPicker, type DeptPickerProps} from './DeptPicker';
export {DeptSheet, type DeptSheetProps} from './DeptSheet';
export * from './deptTree';
