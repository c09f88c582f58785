import {settings} from '@library/common/config';
import {businessBackend, type OwnOptions} from '@library/shared/http';

/** What apps ask the app portal for: visits, places and notices. The host asks it through `fetchCaller`. */
export const portalBackend = ({prefix = '/app_portal/backend', ...own}: OwnOptions & {prefix?: string}) =>
  businessBackend({
    host: settings.portalHost,
    testHost: settings.portalTestHost,
    prefix,
    lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
    textFields: ['msg', 'message'],
    ...own,
  });
