export {asyncLoadComponent, type ComponentMap, useAsyncLoadComponent} from './asyncLoadComponent';
export {OstrelEmbedManager} from './embedManager';
export {type EmbedRegistration, type LendingPage, PageRouteEnum} from './registry';
