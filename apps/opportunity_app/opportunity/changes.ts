import {addExactly} from '@library/shared/format';
import {BudgetAdTypeEnum, type BudgetRow} from '../budget/model';
import {hasParts} from '../budget/split';
import {OPPORTUNITY_TYPE} from '../enums/codes';
import type {OpportunityFormValue} from './model';

const {EBE, GMV_TRAFFIC} = OPPORTUNITY_TYPE;
const noParts = {gmvAmount: 0, trafficAmount: 0};

/** Fits an amount to a mode: one with parts needs their sum as the total, others show neither parts nor 竞价. */
function rowIn(mode: string, row: BudgetRow): BudgetRow {
  const parts = addExactly(row.gmvAmount ?? 0, row.trafficAmount ?? 0);
  const isInParts = mode === GMV_TRAFFIC;
  const changes: Partial<BudgetRow> = {
    ...(isInParts &&
      hasParts(row.budgetType) &&
      parts !== row.estimatedAmount && {...noParts, estimatedAmount: 0}),
    ...(!isInParts && parts !== 0 && noParts),
    ...(mode !== EBE &&
      row.budgetAdType === BudgetAdTypeEnum.bidding && {budgetAdType: BudgetAdTypeEnum.brand}),
  };
  return Object.keys(changes).length > 0 ? {...row, ...changes} : row;
}

/** The same rows if they fit the mode. Without a mode they wait for the next one, which may be the last one again. */
function budgetIn(mode: string | undefined, rows: readonly BudgetRow[]) {
  const fitting = mode ? rows.map(row => rowIn(mode, row)) : rows;
  return fitting.some((row, at) => row !== rows[at]) ? fitting : rows;
}

/** Changes the mode, with what depends on it: products, and for 小品效 the scenarios. */
export const withMode =
  (mode: string | undefined) =>
  (form: OpportunityFormValue): OpportunityFormValue => {
    const isEdit = form.opportunityPk !== undefined;
    const before = form.oppoBaseInfo.opportunityType;
    const oppoBudgetInfo = budgetIn(mode, form.oppoBudgetInfo);
    return {
      ...form,
      oppoBaseInfo: {...form.oppoBaseInfo, opportunityType: mode},
      oppoBudgetInfo,
      oppoMarketingInfo: {
        ...form.oppoMarketingInfo,
        ...((mode === EBE || before === EBE) && {
          firstLevelMarketingScenario: [],
          secondLevelMarketingScenario: [],
        }),
        firstAdvertisingProduct: [],
        secondAdvertisingProduct: [],
      },
      ...(isEdit && {updateOppoBaseInfo: true, updateOppoMarketingInfo: true}),
      ...(isEdit && oppoBudgetInfo !== form.oppoBudgetInfo && {updateOppoBudgetInfo: true}),
    };
  };
