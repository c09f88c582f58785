import {hasParts, withPart} from '../budget/split';
import {OPPORTUNITY_TYPE} from '../enums/codes';
import type {OpportunityFormValue} from './model';

const {EBE, GMV_TRAFFIC} = OPPORTUNITY_TYPE;

/** Changes the mode, with what depends on it: products, for 小品效 the scenarios, and amounts that are sums of parts. */
export const withMode =
  (mode: string | undefined) =>
  (form: OpportunityFormValue): OpportunityFormValue => {
    const isEdit = form.opportunityPk !== undefined;
    const before = form.oppoBaseInfo.opportunityType;
    return {
      ...form,
      oppoBaseInfo: {...form.oppoBaseInfo, opportunityType: mode},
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
      ...(mode === GMV_TRAFFIC && {
        oppoBudgetInfo: form.oppoBudgetInfo.map(row => (hasParts(row.budgetType) ? withPart(row, {}) : row)),
        ...(isEdit && {updateOppoBudgetInfo: true}),
      }),
    };
  };
