export {OpportunityItem, type OpportunityItemProps} from './OpportunityItem';
export {OpportunityStageName, type OpportunityStageNameProps} from './OpportunityStageName';
export {OpportunitySourceTag} from './OpportunitySourceTag';
export {PercentMark} from './PercentMark';
export {PickerCard, type PickerCardProps} from './PickerCard';
export {OPPORTUNITY_SOURCE, type OpportunityRow} from './row';
