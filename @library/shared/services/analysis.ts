import {settings} from '@library/common/config';
import {businessBackend, type OwnOptions} from '@library/shared/http';

/** Business analysis: what customers spend, and how departments do. */
export const analysisBackend = (own: OwnOptions) =>
  businessBackend({
    host: settings.salesHost,
    testHost: settings.businessTestHost,
    prefix: '/apps/business_analysis/backend',
    successCode: 200,
    lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
    ...own,
  });
