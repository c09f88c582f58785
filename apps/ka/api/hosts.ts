import {settings} from '../settings';

/** Not a back end: the web pages that customers see, too. */
export const OUTSIDE_HOST_PREFIX = settings.customerInsightHost;
