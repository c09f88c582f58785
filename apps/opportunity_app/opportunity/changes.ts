import {BudgetTypeEnum, type BudgetRow} from '../budget/model';
import {OPPORTUNITY_TYPE} from '../enums/codes';
import type {OpportunityFormValue} from './model';

const {EBE, GMV_TRAFFIC} = OPPORTUNITY_TYPE;
const splitInParts: readonly string[] = [BudgetTypeEnum.summary, BudgetTypeEnum.month];

/**
 * Fits the budget to a new mode. A mode with two-part amounts needs new amounts, another one drops the parts, which
 * nothing would show any more.
 */
function budgetIn(mode: string | undefined, before: string | undefined, rows: readonly BudgetRow[]) {
  if (mode === before || (mode !== GMV_TRAFFIC && before !== GMV_TRAFFIC)) return rows;
  const noParts = {gmvAmount: 0, trafficAmount: 0};
  if (mode !== GMV_TRAFFIC) return rows.map(row => ({...row, ...noParts}));
  return rows.map(row =>
    splitInParts.includes(row.budgetType) ? {...row, ...noParts, estimatedAmount: 0} : row,
  );
}

/** Changes the mode, with what depends on it: products, and for 小品效 the scenarios. */
export const withMode =
  (mode: string | undefined) =>
  (form: OpportunityFormValue): OpportunityFormValue => {
    const isEdit = form.opportunityPk !== undefined;
    const before = form.oppoBaseInfo.opportunityType;
    const oppoBudgetInfo = budgetIn(mode, before, form.oppoBudgetInfo);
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
