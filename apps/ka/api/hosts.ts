import {API_HOST_PROD_SWITCH, settings as hostSettings} from '@library/common/config';
import {settings} from '../settings';

const {salesHost, businessTestHost} = hostSettings;

/** Where the sales systems stand, both in production and in tests. */
export const salesHosts = {host: salesHost, testHost: businessTestHost};

const host = API_HOST_PROD_SWITCH ? salesHost : businessTestHost;

export const PLANNING_API_PREFIX = `${host}/apps/planning/backend`;
export const TAMSK_API_PREFIX = `${host}/apps/tamsk`;
export const DORNICK_API_PREFIX = `${host}/apps/dornick/backend`;
export const TAMSK_ANALYSIS_API_PREFIX = `${host}/apps/business_analysis/backend`;
/** Not a back end: the web pages that customers see, too. */
export const OUTSIDE_HOST_PREFIX = settings.customerInsightHost;
