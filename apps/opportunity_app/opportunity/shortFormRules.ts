import type {OpportunityFormValue} from './model';
import {baseLabels, BUDGET_LABEL, firstMissing, isCarRecordType} from './rules';
import {StageKey_CancelOpp} from './stages';

export {StageKey_CancelOpp};

/** The label of the first missing field of the short form. Here a text of blanks counts as filled in. */
export function validateFormValue({
  oppoBaseInfo,
  oppoBudgetInfo,
}: Pick<OpportunityFormValue, 'oppoBaseInfo' | 'oppoBudgetInfo'>): string | undefined {
  const isCancelledCar =
    isCarRecordType(oppoBaseInfo.recordType) && oppoBaseInfo.stage === StageKey_CancelOpp;
  const missing = firstMissing(
    oppoBaseInfo,
    [
      ['name', baseLabels.name],
      ['customerId', baseLabels.customerId],
      ['opportunityType', baseLabels.opportunityType],
      ['stage', baseLabels.stage],
      ...(isCancelledCar ? [['lostReason', baseLabels.lostReason] as const] : []),
    ],
    value => !value,
  );
  const hasNoAmount = oppoBudgetInfo.length > 0 && oppoBudgetInfo.every(row => !row.estimatedAmount);
  return missing ?? (hasNoAmount ? BUDGET_LABEL : undefined);
}
