// One bundle of all that asks while a report is written: who reads one never loads it.
export {CostCardContainer} from './cost/CostCardContainer';
export {CustomerCardContainer} from './customer/CustomerCardContainer';
export {OpportunityCardContainer} from './opportunity/OpportunityCardContainer';
export {PerformanceCardContainer} from './performance/PerformanceCardContainer';
export {ProblemCardContainer} from './ProblemCardContainer';
export {ProjectCardContainer} from './project/ProjectCardContainer';
export {WarningCardContainer} from './warning/WarningCardContainer';
