export {asyncLoadComponent, type ComponentMap, useAsyncLoadComponent} from './asyncLoadComponent';
export {OstrelEmbedManager} from './embedManager';
export {type EmbedRegistration, PageRouteEnum} from './registry';
