import {isRecord} from '@library/core/isRecord';
import {isFlag, isListOf, isSection, keptForms} from '@library/shared/forms';
import type {OpportunityFormValue} from './model';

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
  },
});
