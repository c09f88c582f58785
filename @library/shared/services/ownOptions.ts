import type {BackendOptions, EnvironmentOptions} from '@library/shared/http';

/** What an app adds to a service: what the debug tools call its requests, and how it words and tells failures. */
export type OwnOptions = Pick<BackendOptions, 'title'> &
  Omit<BackendOptions, keyof EnvironmentOptions | 'successCode'>;
