import {type Answer, type Backend, businessEnvelope, joinTables} from '../../backend';
import {accounts} from './accounts';
import {customers} from './customers';
import {plans} from './plans';
import {found} from './search';
import {user} from './user';

const envelope = businessEnvelope(0);

/** This service writes its ids as numbers, also those with more digits than a number keeps. */
const withBareIds =
  (answer: Answer): Answer =>
  async call => {
    const text = JSON.stringify(envelope.succeed(await answer(call)));
    return new Response(text.replace(/"(\d{16,})"/g, '$1'), {headers: {'Content-Type': 'application/json'}});
  };

const routes = joinTables<Answer>(customers, accounts, plans, found, user);

/** The advertising of an agency's customers, with changes of it. */
export const agency: Backend = {
  name: 'agency',
  roots: ['/prod/agency/agent', '/test/agency/agent'],
  settings: {agencyHost: ['/prod/agency', '/test/agency'], adPlatformPages: '{pages}'},
  needs: 'session',
  logsBodies: true,
  ...envelope,
  routes: Object.fromEntries(Object.entries(routes).map(([name, answer]) => [name, withBareIds(answer)])),
};
