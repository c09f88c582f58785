import {settings} from '../config';
import {businessBackend, type OwnOptions} from '../http/business';

/** The gateway of the sales CRM. The operation's path is a parameter. */
export const crmGateway = (own: OwnOptions) =>
  businessBackend({
    host: settings.crmGateway,
    testHost: settings.crmTestGateway,
    prefix: '?path=',
    successCode: 200,
    lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
    ...own,
  });
