export {everyRow, type Page, type PageFields} from './answers';
export {budgetApis} from './budget';
export {useCustomerChanges, useOpportunityChanges} from './changes';
export {commonApis, type DepartmentNode} from './common';
export {customerApis, type CustomerFilter, type KnownCompany, type RegisteredCompany} from './customer';
export {type MerchantFilter, opportunityApis, type OpportunityFilter} from './opportunity';
