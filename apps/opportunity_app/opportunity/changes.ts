import {BudgetTypeEnum, type BudgetRow} from '../budget/model';
import {OPPORTUNITY_TYPE} from '../enums/codes';
import type {OpportunityFormValue} from './model';

const {EBE, GMV_TRAFFIC} = OPPORTUNITY_TYPE;
const splitInParts: readonly string[] = [BudgetTypeEnum.summary, BudgetTypeEnum.month];

/** A total without its parts could never be saved; parts without the mode for them would be out of sight. */
function budgetIn(mode: string | undefined, before: string | undefined, rows: readonly BudgetRow[]) {
  if (mode === before || (mode !== GMV_TRAFFIC && before !== GMV_TRAFFIC)) return rows;
  const noParts = {gmvAmount: 0, trafficAmount: 0};
  if (mode !== GMV_TRAFFIC) return rows.map(row => ({...row, ...noParts}));
  return rows.map(row =>
    splitInParts.includes(row.budgetType) ? {...row, ...noParts, estimatedAmount: 0} : row,
  );
}

/** Another mode has other products, and 小品效 scenarios of its own. */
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
