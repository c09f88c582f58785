export {useKeyboard} from '@library/shared/ui';
export * from './effects';
export {SpecialProjectDeptContext, useDept, useSpecialProjectDept, type DeptState} from './useDept';
export {NEW_DATA_DOT_TYPE, useDailyReportLoopNewInfo} from './useDailyReportLoopNewInfo';
export {useDailyReportListScroll} from './useDailyReportListScroll';
export {useUserType} from './useUserType';
