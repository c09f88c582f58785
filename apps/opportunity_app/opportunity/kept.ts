import {isRecord} from '@library/core/isRecord';
import {isFlag, isId, isListOf, isSection, keptForms} from '@library/shared/forms';
import type {OpportunityFormValue} from './model';

/** For toasts about a form whose page has gone. */
export const aboutOpportunity = {
  title: '商机',
  about: ({oppoBaseInfo}: OpportunityFormValue) => oppoBaseInfo.name,
};

export const opportunityForms = keptForms<OpportunityFormValue>({
  key: 'OPPORTUNITY_FORMS',
  fits: {
    oppoBaseInfo: isSection,
    competitiveMediaInfo: isSection,
    tirrelGroupInfo: isSection,
    oppoBudgetInfo: isListOf(isRecord),
    oppoMarketingInfo: isSection,
    updateOppoBaseInfo: isFlag,
    updateOppoBudgetInfo: isFlag,
    updateOppoMarketingInfo: isFlag,
    updateTirrelGroupInfo: isFlag,
    // A new opportunity gets its id before its messenger group is bound, which can still fail.
    opportunityPk: isId,
  },
  isShared: true,
  together: [
    ['oppoBaseInfo/customerId', 'oppoBaseInfo/customerName', 'oppoBaseInfo/companyId'],
    [
      'tirrelGroupInfo/groupValue',
      'tirrelGroupInfo/nextTirrelGroupId',
      'tirrelGroupInfo/nextTirrelGroupName',
    ],
    ['oppoBudgetInfo', 'updateOppoBudgetInfo'],
    ['oppoMarketingInfo/firstLevelMarketingScenario', 'oppoMarketingInfo/secondLevelMarketingScenario'],
    ['oppoMarketingInfo/firstAdvertisingProduct', 'oppoMarketingInfo/secondAdvertisingProduct'],
    ['oppoMarketingInfo/firstAdvertisingMetric', 'oppoMarketingInfo/secondAdvertisingMetric'],
  ],
});
