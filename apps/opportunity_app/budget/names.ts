import {BudgetAdTypeEnum, BudgetTypeEnum} from './model';

export const budgetTypeMap = {
  [BudgetTypeEnum.summary]: {label: '汇总金额', value: BudgetTypeEnum.summary},
  [BudgetTypeEnum.month]: {label: '按月填写', value: BudgetTypeEnum.month},
  [BudgetTypeEnum.day]: {label: '按日填写', value: BudgetTypeEnum.day},
  [BudgetTypeEnum.week]: {label: '按周填写', value: BudgetTypeEnum.week},
  [BudgetTypeEnum.none]: {label: '', value: BudgetTypeEnum.none},
} as const;

export const budgetAdTypeMap = {
  [BudgetAdTypeEnum.brand]: {label: '品牌', value: BudgetAdTypeEnum.brand},
  [BudgetAdTypeEnum.bidding]: {label: '竞价', value: BudgetAdTypeEnum.bidding},
} as const;

export const adTypeLabel = (code: string): string =>
  Object.hasOwn(budgetAdTypeMap, code) ? budgetAdTypeMap[code as keyof typeof budgetAdTypeMap].label : '';
