import {settings} from '@library/common/config';
import {businessBackend, call} from '@library/shared/http';

const node = businessBackend({
  title: '本地生活配置请求',
  host: settings.localServicesHost,
  testHost: settings.localServicesTestHost,
  prefix: '/node',
  lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
});
const query = node.operation<{key: string}>('/api/config/query', {method: 'GET'});

/** A value of the local services' remote configuration. */
export const queryConfig = (key: string) => call(query, {key});
