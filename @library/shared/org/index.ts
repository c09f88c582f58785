export {CutText, type CutTextProps} from './CutText';
export {DeptPicker, type DeptPickerProps} from './DeptPicker';
export * from './deptTree';
