import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH} from './hosts';

/** The environment for which the app was built. */
export type Environment = 'production' | 'preRelease' | 'test';

export const environment: Environment = !API_HOST_PROD_SWITCH
  ? 'test'
  : API_HOST_PPE_SWITCH
    ? 'preRelease'
    : 'production';
