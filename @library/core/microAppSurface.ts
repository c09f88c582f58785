// All that a micro-app's bundle needs of the host's registers.
export {OstrelAppManager} from './appManager';
export {
  asyncLoadComponent,
  type ComponentMap,
  type LendingPage,
  OstrelEmbedManager,
  PageRouteEnum,
} from './embedManager';
