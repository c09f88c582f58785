import {type Backend, portalEnvelope} from '../backend';

/** Takes the events of the host and of the micro-apps, to be read in the sandbox's log. */
export const analytics: Backend = {
  name: 'analytics',
  roots: ['/analytics'],
  settings: {analyticsHost: '/analytics'},
  needs: 'nothing',
  logsBodies: true,
  ...portalEnvelope,
  routes: {'POST /v1/json': () => undefined},
};
