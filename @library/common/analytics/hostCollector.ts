import {OstrelAppId, OstrelAppName} from '../constants/identity';
import {AnalyticsCollector} from './collector';

/** The host's own analytics application. */
export const VeskCollector = new AnalyticsCollector({appId: OstrelAppId, appName: OstrelAppName});
