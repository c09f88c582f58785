import {settings as hostSettings} from '@library/common/config';
import {settings} from '../settings';

/** Where the sales systems stand, both in production and in tests. */
export const salesHosts = {host: hostSettings.salesHost, testHost: hostSettings.businessTestHost};

/** Not a back end: the web pages that customers see, too. */
export const OUTSIDE_HOST_PREFIX = settings.customerInsightHost;
