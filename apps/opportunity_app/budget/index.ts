export {Budget, type BudgetProps} from './Budget';
export * from './model';
export {budgetAdTypeMap, budgetTypeMap} from './names';
export {get2MonthNum, splitDate} from './split';
