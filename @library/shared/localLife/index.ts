export {localSales, salesGet, salesPost} from './client';
export {localServices, localServicesBackend} from './localServices';
export {localPortal, useLocalLifeStart} from './useLocalLifeStart';
export {merchantChanged, useMerchantChanges} from './merchantChanges';
export {type Salespeople, type SaleVisit, TASK_STATUS, visitApi, type VisitCounts} from './visits';
export {
  collectFilterOperation,
  collectFromHome,
  collectHomeCard,
  collectOperation,
  collectTabChange,
} from './events';
export {clearOfFeedback, FeedbackCenter} from './FeedbackCenter';
