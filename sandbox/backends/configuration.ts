import {type Backend, portalEnvelope, Refusal} from '../backend';
import {people} from '../world/people';

const values: Record<string, unknown> = {
  zorn_admin_users: people.filter(person => person.isAdministrator).map(({id}) => ({id})),
  ab_test_config: {},
};

/** The remote configuration: a value for each key. */
export const configuration: Backend = {
  name: 'configuration',
  roots: ['/prod/portal/cms_bff/api/kestry', '/test/portal/cms_bff/api/kestry'],
  // The list of administrators is asked for without a signature.
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /getConfigForZorn': ({query: {key = ''}}) => {
      if (!Object.hasOwn(values, key)) throw new Refusal(404, `没有配置 ${key}`);
      return values[key];
    },
  },
};
