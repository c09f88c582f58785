// One bundle of all pickers and drawers, which only the page that writes reports loads.
export {CostCardContainer} from './cost/CostCardContainer';
export {CustomerCardContainer} from './customer/CustomerCardContainer';
export {OpportunityCardContainer} from './opportunity/OpportunityCardContainer';
export {PerformanceCardContainer} from './performance/PerformanceCardContainer';
export {ProblemCardContainer} from './ProblemCardContainer';
export {ProjectCardContainer} from './project/ProjectCardContainer';
export {WarningCardContainer} from './warning/WarningCardContainer';
