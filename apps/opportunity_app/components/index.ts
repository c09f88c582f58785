export {CustomerItem, type CustomerItemProps} from './CustomerItem';
export {OpportunityItem, type OpportunityItemProps} from './OpportunityItem';
export {OpportunitySourceTag} from './OpportunitySourceTag';
export {OpportunityStageName} from './OpportunityStageName';
export {PageLayout} from './PageLayout';
export {Precent} from './Precent';
