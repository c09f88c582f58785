import {OpportunityList} from './OpportunityList';

/** The list, for another app's user who chooses one. */
export const OpportunitySelect = () => <OpportunityList showType="select" />;
