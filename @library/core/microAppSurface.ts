// All that a micro-app's bundle needs of the host's registers.
export {OstrelAppManager} from './appManager';
export {OstrelEmbedManager, PageRouteEnum} from './embedManager';
