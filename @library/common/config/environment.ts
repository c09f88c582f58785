import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH} from './hosts';

/** Which back ends the app was built for. */
export type Environment = 'production' | 'preRelease' | 'test';

export const environment: Environment = !API_HOST_PROD_SWITCH
  ? 'test'
  : API_HOST_PPE_SWITCH
    ? 'preRelease'
    : 'production';
