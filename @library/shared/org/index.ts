export {DeptPicker, type DeptPickerProps} from './DeptPicker';
export * from './deptTree';
