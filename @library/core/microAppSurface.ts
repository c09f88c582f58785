// Everything that the bundles of micro-apps import of the host's registers.
export {OstrelAppManager} from './appManager';
export {
  asyncLoadComponent,
  type ComponentMap,
  isLoaded,
  type LendingPage,
  OstrelEmbedManager,
  PageRouteEnum,
} from './embedManager';
