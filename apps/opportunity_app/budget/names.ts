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

type Names = Readonly<Record<string, {readonly label: string}>>;
const labelIn = (names: Names, code: string) => (Object.hasOwn(names, code) ? names[code]?.label : '') ?? '';

/** The name for a code; "" for unknown ones. */
export const splitLabel = (code: string): string => labelIn(budgetTypeMap, code);
export const adTypeLabel = (code: string): string => labelIn(budgetAdTypeMap, code);
