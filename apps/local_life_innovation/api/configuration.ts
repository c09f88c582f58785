import {call} from '@library/shared/http';
import {localServicesBackend} from '@library/shared/localLife';

const node = localServicesBackend({title: '本地生活配置请求', prefix: '/node'});
const query = node.operation<{key: string}>('/api/config/query', {method: 'GET'});

export type CountryCode = {readonly label: string; readonly value: string};
/** The local services' remote configuration. */
export type Configuration = {
  readonly local_life_innovation_app_features: {readonly brandChainStoreDisabled?: boolean};
  readonly bd_mobile_country_codes: readonly CountryCode[];
};

export const queryConfig = <Key extends keyof Configuration>(key: Key) =>
  call(query, {key}) as Promise<Configuration[Key] | undefined>;
