import {pagesWithoutSession} from '@library/common/config';

/** Not a back end: the web pages that customers see, too. */
export const OUTSIDE_HOST_PREFIX = pagesWithoutSession.customerInsightHost;
