import {type Backend, portalEnvelope} from '../backend';

/** Takes the app's errors, timings and page views, to be read in the sandbox's log. */
export const monitor: Backend = {
  name: 'monitor',
  roots: ['/monitor'],
  settings: {monitorHost: '/monitor', monitoringKey: 'sandbox'},
  needs: 'nothing',
  logsBodies: true,
  ...portalEnvelope,
  routes: {'POST /report': () => undefined},
};
