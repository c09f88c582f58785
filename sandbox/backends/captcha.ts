import {createHash} from 'node:crypto';
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Backend} from '../backend';
import type {World} from '../world';

const script = readFileSync(join(process.cwd(), 'sandbox/pages/captcha.js'));

/** The phones that have passed the check. */
export const checkedDevices = (world: World) => world.keep('checkedDevices', () => new Set<string>());

/** Answers allow any origin: the page of the check has another one than the app. */
const fromAnywhere = (type: string) => ({'Content-Type': type, 'Access-Control-Allow-Origin': '*'});

/** Tells people from programs, by a script in the page that asks. */
export const captcha: Backend = {
  name: 'captcha',
  roots: ['/prod/captcha'],
  settings: {
    captchaPage: '{pages}/captcha',
    captchaScript: '{pages}/prod/captcha/2.3.5/captcha.js',
    captchaIntegrity: `sha384-${createHash('sha384').update(script).digest('base64')}`,
    captchaHost: '/prod/captcha',
  },
  needs: 'nothing',
  succeed: data => data,
  refuse: ({code, message}) => ({code, message}),
  routes: {
    'GET /2.3.5/captcha.js': () =>
      new Response(script, {headers: fromAnywhere('text/javascript; charset=utf-8')}),
    'POST /verify': ({body, world}) => {
      checkedDevices(world).add(String(JSON.parse(body).did));
      return new Response('{"code": 200}', {headers: fromAnywhere('application/json')});
    },
  },
};
