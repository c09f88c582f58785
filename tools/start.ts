import {startClock} from '../sandbox/clock';
import {serve} from '../sandbox/serve';
import {PASSPORT_CODE, PASSWORD, people, SSO_CODE} from '../sandbox/world/people';
import buildAll from './build';

const DEFAULT_PORT = 3711;

export const portOf = ({PORT}: NodeJS.ProcessEnv) => Number(PORT) || DEFAULT_PORT;

export function greet(url: string) {
  const lines = people
    .filter(({accounts}) => accounts.length > 0)
    .map(({accounts, name}) => `  ${accounts.join(' or ').padEnd(40)} ${name}`);
  console.log(`
Pellumo runs at ${url}

Sign in with the password "${PASSWORD}" and, when asked, the code ${SSO_CODE} (phone numbers: ${PASSPORT_CODE}):
${lines.join('\n')}
`);
}

/** Builds the app and serves it with everything that it talks to. */
export default async function start() {
  await buildAll();
  const {url} = await serve({
    port: portOf(process.env),
    app: 'dist/host',
    bundles: {builtin: ['dist/bundles/builtin'], hot: ['dist/bundles/hot']},
    clock: startClock(process.env['PELLUMO_NOW']),
  });
  greet(url);
}
