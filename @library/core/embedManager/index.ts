export {asyncLoadComponent, type ComponentMap, useAsyncLoadComponent} from './asyncLoadComponent';
export {OstrelEmbedManager} from './embedManager';
export {type EmbedRegistration, isLoaded, type LendingPage, PageRouteEnum} from './registry';
