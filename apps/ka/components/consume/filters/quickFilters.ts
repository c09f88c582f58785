import {BalanceStatusEnum, CompanyStatusEnum, type ConsumeFilterValue} from '../model';

export const QuickButtonEnum = {
  AbnormalQualification: 0,
  InsufficientBalance: 1,
  RecommendedReplacement: 2,
} as const;
export type QuickButton = (typeof QuickButtonEnum)[keyof typeof QuickButtonEnum];

type QuickFilter = {
  value: QuickButton;
  label: string;
  holds: (filters: ConsumeFilterValue) => boolean;
  press: (filters: ConsumeFilterValue) => ConsumeFilterValue;
  release: (filters: ConsumeFilterValue) => ConsumeFilterValue;
};

const {Error} = CompanyStatusEnum;
const {Zero, Lack} = BalanceStatusEnum;

export const isShortOfBalance = ({balance_status}: ConsumeFilterValue) =>
  balance_status.includes(Zero) && balance_status.includes(Lack);
export const isAbnormal = ({company_status}: ConsumeFilterValue) => company_status.includes(Error);

export const quickFilters: readonly QuickFilter[] = [
  {
    value: QuickButtonEnum.AbnormalQualification,
    label: '资质异常',
    holds: isAbnormal,
    press: filters =>
      isAbnormal(filters) ? filters : {...filters, company_status: [...filters.company_status, Error]},
    release: filters => ({
      ...filters,
      company_status: filters.company_status.filter(status => status !== Error),
    }),
  },
  {
    value: QuickButtonEnum.InsufficientBalance,
    label: '余额不足',
    holds: isShortOfBalance,
    press: filters => ({...filters, balance_status: [Zero, Lack]}),
    release: filters => ({...filters, balance_status: []}),
  },
  {
    value: QuickButtonEnum.RecommendedReplacement,
    label: '推荐替换',
    holds: ({is_tail}) => is_tail === true,
    press: filters => ({...filters, is_tail: true}),
    release: ({is_tail: _isTail, ...filters}) => filters,
  },
];

/** The number of fields that are set in the form. */
export const countOf = ({is_tail, ...lists}: ConsumeFilterValue) =>
  [lists.company_status, lists.balance_status, lists.query_sales_ids, lists.industry].filter(
    list => list.length > 0,
  ).length + (is_tail ? 1 : 0);
