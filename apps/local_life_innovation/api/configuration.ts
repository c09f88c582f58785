import {call} from '@library/shared/http';
import {localServicesBackend} from '@library/shared/localLife';

const node = localServicesBackend({title: '本地生活配置请求', prefix: '/node'});
const query = node.operation<{key: string}>('/api/config/query', {method: 'GET'});

/** A value of the local services' remote configuration. */
export const queryConfig = (key: string) => call(query, {key});
