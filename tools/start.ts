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
It is drawn for a phone's screen: open it in the browser's device view.

Staff sign in with SSO登录, people of agencies with 渠道一站式登录. The password is "${PASSWORD}"
and the code, when asked, ${SSO_CODE} (phone numbers: ${PASSPORT_CODE}):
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
