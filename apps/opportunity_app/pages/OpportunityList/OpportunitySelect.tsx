import {OpportunityList} from './OpportunityList';

/** The list for choosing an opportunity for another app. */
export const OpportunitySelect = () => <OpportunityList showType="select" />;
