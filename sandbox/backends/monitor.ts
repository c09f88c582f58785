import {type Backend, portalEnvelope} from '../backend';

/** Takes the app's error reports. They are read in the sandbox's log. */
export const monitor: Backend = {
  name: 'monitor',
  roots: ['/monitor'],
  settings: {monitorHost: '/monitor'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {'POST /report': () => undefined},
};
